export { googleSignIn } from "../../src/platform/googleSignIn.web";
