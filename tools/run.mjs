import { spawnSync } from "node:child_process";
import { fileURLToPath } from "node:url";

export const root = fileURLToPath(new URL("..", import.meta.url));

const isWindows = process.platform === "win32";

/** Runs a command and shows its output. If the command fails, this process ends as well. */
export function run(command, args, { cwd = root, env, timeout } = {}) {
  const { status, error } = spawnSync(command, args, {
    timeout,
    cwd,
    stdio: "inherit",
    shell: isWindows,
    env: { ...process.env, ...env },
  });
  if (error) console.error(error.message);
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a command of an installed package. */
export const runPackage = (name, args = [], options = {}) =>
  run(isWindows ? `node_modules\\.bin\\${name}` : `node_modules/.bin/${name}`, args, options);
