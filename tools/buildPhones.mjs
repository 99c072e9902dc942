import { buildPhoneBytecode } from "./build.mjs";

buildPhoneBytecode();
