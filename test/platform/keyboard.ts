export * from "@/platform/keyboard.web";
