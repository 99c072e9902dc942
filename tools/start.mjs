// `npm start` installs the packages, builds the app, and starts the local service.
import { buildWeb } from "./build.mjs";
import { installPackages } from "./install.mjs";
import { root } from "./run.mjs";

installPackages();
buildWeb();
// Run the service in this process. As a child process, it would keep the port after `kill`.
process.chdir(root); // tsx looks for tsconfig.json in the current folder
const { tsImport } = await import("tsx/esm/api");
await tsImport("../service/main.ts", import.meta.url);
