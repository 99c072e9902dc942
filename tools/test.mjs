// `npm test`: all tests, those in a browser and on stand-ins for phones included. Arguments go to Jest.
import { installPackages } from "./install.mjs";
import { runPackage } from "./run.mjs";

installPackages();
runPackage("jest", process.argv.slice(2), {
  timeout: 30 * 60_000, // a test that hangs must fail too
});
