import { buildPhones } from "./build.mjs";

buildPhones();
