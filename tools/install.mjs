import { createHash } from "node:crypto";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { root, run } from "./run.mjs";

const marker = join(root, "node_modules/.installed");

/** Installs the packages of package-lock.json, unless exactly these are installed already. */
export function installPackages() {
  const wanted = createHash("sha256")
    .update(readFileSync(join(root, "package-lock.json")))
    .digest("hex");
  if (existsSync(marker) && readFileSync(marker, "utf8") === wanted) return;
  console.log("Installing packages …");
  run("npm", ["ci", "--no-audit", "--no-fund"]);
  // Without a network, npm of Node.js 20 reports success, but does not write this file.
  if (!existsSync(join(root, "node_modules/.package-lock.json"))) {
    console.error("The packages could not be installed. Check the network connection.");
    process.exit(1);
  }
  writeFileSync(marker, wanted);
}
