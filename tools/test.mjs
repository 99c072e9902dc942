// `npm test`: all tests, those in a browser and on stand-ins for phones included. Arguments go to Jest.
import { prepareBrowser } from "./browser.mjs";
import { buildPhoneCode, buildWeb } from "./build.mjs";
import { installPackages } from "./install.mjs";
import { runPackage } from "./run.mjs";

installPackages();
const browser = prepareBrowser();
buildWeb();
buildPhoneCode();
runPackage("jest", process.argv.slice(2), {
  env: { CHROMIUM: browser },
  timeout: 30 * 60_000, // a test that hangs must fail too
});
