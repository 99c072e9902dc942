// Jest runs this before the tests in a browser and on simulated devices.
import { prepareBrowser } from "./browser.mjs";
import { buildPhoneTestCode, buildWeb } from "./build.mjs";

export default function prepare() {
  process.env.CHROMIUM = prepareBrowser();
  buildWeb();
  buildPhoneTestCode();
}
