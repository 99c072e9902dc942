import { WebSocket as NodeSocket } from "ws";
import { cookieHeader } from "./http";

// The library's sockets offer what a browser's do; only their types are their own.
export const openSocket = (url: string) =>
  new NodeSocket(url, { headers: { Cookie: cookieHeader() } }) as unknown as WebSocket;
