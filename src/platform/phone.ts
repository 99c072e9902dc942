export type Phone = "ios" | "android";

/** The phone whose variant of every screen is shown. */
export const phone: Phone = process.env.EXPO_OS === "android" ? "android" : "ios";
