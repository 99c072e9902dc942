import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { root, run, runPackage } from "./run.mjs";

const inputPaths = [
  "package-lock.json",
  "settings.json",
  "app.json",
  "app.config.js",
  "babel.config.js",
  "metro.config.js",
  "index.ts",
  "src",
  "public",
  "commonAssets",
];

const nativePlatforms = ["--platform", "ios", "--platform", "android"];

/** Prevents the bundler from connecting to Expo's servers. */
const offlineOptions = { env: { EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1", CI: "1" } };

/** Builds the app for a browser, unless nothing has changed since the last build. */
export const buildWeb = () => buildIfChanged("dist/web", ["--platform", "web"]);

/** Builds the iOS and Android code for tests on simulated devices, which don't run bytecode. */
export const buildPhoneTestCode = () =>
  buildIfChanged("dist/phoneCode", [...nativePlatforms, "--no-bytecode", "--no-minify"]);

function buildIfChanged(folder, options) {
  const marker = join(root, folder, ".built"); // a build deletes this file first
  const current = hashInputFiles();
  if (existsSync(marker) && readFileSync(marker, "utf8") === current) return;
  console.log(`Building ${folder} …`);
  runPackage("expo", ["export", ...options, "--output-dir", folder], offlineOptions);
  writeFileSync(marker, current);
}

/** Builds the bytecode for iOS and Android, as in a release. */
export function buildPhoneBytecode() {
  runPackage("expo", ["export", ...nativePlatforms, "--output-dir", "dist/phones"], offlineOptions);
}

/** Builds an app that only shows one word. The benchmark compares the real app's start with it. */
export function buildEmptyApp() {
  if (existsSync(join(root, "dist/emptyApp/metadata.json"))) return;
  const command = ["../../node_modules/expo/bin/cli", "export", "--platform", "web"];
  run("node", [...command, "--output-dir", "../../dist/emptyApp"], {
    ...offlineOptions,
    cwd: join(root, "bench/emptyApp"),
  });
}

function hashInputFiles() {
  const hash = createHash("sha256");
  for (const file of inputPaths.flatMap(listFiles)) {
    hash.update(file).update(readFileSync(join(root, file)));
  }
  return hash.digest("hex");
}

function listFiles(name) {
  const path = join(root, name);
  if (!existsSync(path)) return [];
  let entries;
  try {
    entries = readdirSync(path).sort();
  } catch {
    return [name];
  }
  return entries.flatMap((entry) => listFiles(`${name}/${entry}`));
}
