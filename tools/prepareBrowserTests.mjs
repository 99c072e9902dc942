// What the tests in a browser and on stand-ins for phones need; Jest runs it only for these.
import { prepareBrowser } from "./browser.mjs";
import { buildPhoneCode, buildWeb } from "./build.mjs";

export default function prepare() {
  process.env.CHROMIUM = prepareBrowser();
  buildWeb();
  buildPhoneCode();
}
