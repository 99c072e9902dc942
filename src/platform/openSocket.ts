/** Opens a websocket; the sign-in cookie goes along. */
export const openSocket = (url: string): WebSocket => new WebSocket(url);
