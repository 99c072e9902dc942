/** Types of feed messages that are about the connection itself. */
export const FeedMessageType = { WELCOME: "welcome", PING: "ping" } as const;
