/** Types of feed messages that are about the connection itself. */
export const ConnectionMessageType = { WELCOME: "welcome", PING: "ping" } as const;
