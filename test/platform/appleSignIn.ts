export * from "../../src/platform/appleSignIn.web";
