/** Whether the phone can run an animation by itself. A browser can't, and warns of each that asks. */
export const hasNativeDriver = process.env.EXPO_OS !== "web";
