/** Tests reach their own local service or nobody, whatever this machine's settings say. */
export const settings: unknown = {
  restApiUri: "https://vendaro.invalid/api",
  activityFeedUri: "wss://vendaro.invalid/feed",
  amazonResizeUrl: "https://vendaro.invalid/files?key=",
  landingPageUrl: "https://vendaro.invalid",
};
