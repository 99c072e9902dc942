// `npm test` runs all tests, also in a browser and on simulated devices. Jest gets the arguments.
import { installPackages } from "./install.mjs";
import { runPackage } from "./run.mjs";

installPackages();
runPackage("jest", process.argv.slice(2), {
  timeout: 30 * 60_000, // stops tests that hang, and reports them as failed
});
