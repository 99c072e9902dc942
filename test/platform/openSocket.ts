import { WebSocket as NodeSocket } from "ws";
import { cookieHeader } from "./http";

/** As on Android, one that is still opening can't be closed. */
class PhoneSocket extends NodeSocket {
  override close() {
    if (this.readyState !== this.CONNECTING) super.close();
  }
}

// The library's sockets offer what a browser's do; only their types are their own.
export const openSocket = (url: string) =>
  new PhoneSocket(url, { headers: { Cookie: cookieHeader() } }) as unknown as WebSocket;
