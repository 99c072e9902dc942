/** URL of the local service, as seen from a simulator or emulator on the same computer. */
export const localServiceUrl =
  process.env.EXPO_OS === "android" ? "http://10.0.2.2:8090" : "http://localhost:8090";
