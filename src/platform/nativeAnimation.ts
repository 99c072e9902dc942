/** Whether native code can run animations. Browsers log a warning if an animation requests it. */
export const hasNativeDriver = process.env.EXPO_OS !== "web";
