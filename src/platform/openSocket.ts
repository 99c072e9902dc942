/** Opens a websocket. Its first request includes the session cookie. */
export const openSocket = (url: string): WebSocket => new WebSocket(url);
