// `npm test`: all tests, those in a browser included. Arguments go to Jest.
import { prepareBrowser } from "./browser.mjs";
import { buildWeb } from "./build.mjs";
import { installPackages } from "./install.mjs";
import { runPackage } from "./run.mjs";

installPackages();
const browser = prepareBrowser();
buildWeb();
runPackage("jest", process.argv.slice(2), {
  env: { CHROMIUM: browser },
  timeout: 30 * 60_000, // a test that hangs must fail too
});
