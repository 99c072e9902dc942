// `npm start` installs the packages, builds the app, and starts the local service.
import { buildWeb } from "./build.mjs";
import { installPackages } from "./install.mjs";
import { runPackage } from "./run.mjs";

installPackages();
buildWeb();
runPackage("tsx", ["service/main.ts"]);
