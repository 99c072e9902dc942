export type Phone = "ios" | "android";

/** The platform whose variant of each screen the app shows. */
export const phone: Phone = process.env.EXPO_OS === "android" ? "android" : "ios";
