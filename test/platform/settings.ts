/** Replaces `settings.json`. The URLs lead nowhere, so tests can only reach their local service. */
export const settings: unknown = {
  restApiUri: "https://vendaro.invalid/api",
  activityFeedUri: "wss://vendaro.invalid/feed",
  amazonResizeUrl: "https://vendaro.invalid/files?key=",
  landingPageUrl: "https://vendaro.invalid",
};
