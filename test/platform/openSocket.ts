import { WebSocket as NodeSocket } from "ws";
import { getCookieHeader } from "./http";

/** A websocket that can't be closed while it is still connecting, as on Android. */
class MockSocket extends NodeSocket {
  override close() {
    if (this.readyState !== this.CONNECTING) super.close();
  }
}

// The sockets of this library work like a browser's `WebSocket`, but have another type.
export const openSocket = (url: string) =>
  new MockSocket(url, { headers: { Cookie: getCookieHeader() } }) as unknown as WebSocket;
