/** Where the local service listens, as a simulator on the same computer sees it. */
export const localServiceAddress =
  process.env.EXPO_OS === "android" ? "http://10.0.2.2:8090" : "http://localhost:8090";
