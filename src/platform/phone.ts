export type PhonePlatform = "ios" | "android";

/** The platform whose variant of each screen the app shows. */
export const phone: PhonePlatform = process.env.EXPO_OS === "android" ? "android" : "ios";
