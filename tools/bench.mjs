// `npm run bench` measures how long changes and the start take. Jest gets the arguments.
import { prepareBrowser } from "./browser.mjs";
import { buildEmptyApp, buildWeb } from "./build.mjs";
import { installPackages } from "./install.mjs";
import { runPackage } from "./run.mjs";

installPackages();
const browser = prepareBrowser();
buildWeb();
buildEmptyApp();
runPackage("jest", ["--config", "bench/jest.config.js", "--runInBand", ...process.argv.slice(2)], {
  env: { CHROMIUM: browser },
});
