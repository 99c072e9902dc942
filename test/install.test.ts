import { spawnSync } from "node:child_process";
import { cpSync, mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve } from "node:path";

test("reports an error when npm succeeds without installing the packages", () => {
  const folder = mkdtempSync(join(tmpdir(), "install-"));
  cpSync(resolve(__dirname, "../tools"), join(folder, "tools"), { recursive: true });
  writeFileSync(join(folder, "package-lock.json"), "{}");
  writeFileSync(join(folder, "npm"), "#!/bin/sh\nmkdir node_modules", { mode: 0o755 });
  const start = 'import("./tools/install.mjs").then(({ installPackages }) => installPackages())';
  const { stderr } = spawnSync(process.execPath, ["-e", start], {
    cwd: folder,
    encoding: "utf8",
    env: { ...process.env, PATH: `${folder}:${process.env["PATH"]}` },
  });
  expect(stderr).toContain("could not be installed");
});
