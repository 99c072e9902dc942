/** The feed's own messages, beside those that carry an activity. */
export const FeedMessageType = { WELCOME: "welcome", PING: "ping" } as const;
