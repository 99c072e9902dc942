import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";

const browserNames = [
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "microsoft-edge",
];
const browserPaths = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
];

function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const onPath = (process.env.PATH ?? "")
    .split(delimiter)
    .flatMap((folder) => browserNames.map((name) => join(folder, name)));
  return [...onPath, ...browserPaths].find((file) => {
    try {
      accessSync(file, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

const canInstall = () =>
  existsSync("/etc/debian_version") &&
  process.getuid?.() === 0 &&
  spawnSync("apt-get", ["--version"]).status === 0;

const aptGet = (...args) =>
  spawnSync("apt-get", args, {
    stdio: "inherit",
    env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
  });

/** Returns the path of a browser for the tests. On Debian as root, installs one if necessary. */
export function prepareBrowser() {
  let browser = findBrowser();
  if (!browser && canInstall()) {
    console.log("Installing a browser …");
    aptGet("update", "-qq");
    aptGet("install", "-y", "-qq", "--no-install-recommends", "chromium");
    browser = findBrowser();
  }
  if (browser) return browser;
  console.error(
    "The tests need a browser. Install Chromium or Chrome, or set CHROMIUM to the path of a browser.",
  );
  process.exit(1);
}
