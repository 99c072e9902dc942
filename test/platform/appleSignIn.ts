export * from "@/platform/appleSignIn.web";
