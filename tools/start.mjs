// `npm start`: everything that a new machine lacks, then the app on the local service.
import { buildWeb } from "./build.mjs";
import { installPackages } from "./install.mjs";
import { runPackage } from "./run.mjs";

installPackages();
buildWeb();
runPackage("tsx", ["service/main.ts"]);
