export * from "../../src/platform/keyboard.web";
