import { request, type IncomingMessage } from "node:http";
import type { Context } from "node:vm";
import { WebSocket } from "ws";
import type { PhonePlatform } from "@/platform/phone";
import { copyToAppAsync, type Guard } from "./runtime";

type Emit = (name: string, ...values: unknown[]) => void;
type Headers = Readonly<Record<string, string>>;
interface Body {
  readonly string?: string;
}

export interface Cookie {
  readonly value: string;
  /** Whether the cookie has an expiry date. Other cookies are deleted when the app ends. */
  readonly isLasting: boolean;
}

/** Simulates the device's HTTP requests, cookies and websockets. */
export function simulateNetwork(
  phone: PhonePlatform,
  savedCookies: Map<string, Cookie>,
  guard: Guard,
  emit: Emit,
) {
  const sockets = new Map<number, WebSocket>();
  const timeOuts = new Set<() => void>();
  const cookies = new Map(savedCookies);
  const cookie = () => [...cookies].map(([name, { value }]) => `${name}=${value}`).join("; ");

  const keepCookies = ({ headers }: IncomingMessage) => {
    const lines = headers["set-cookie"] ?? [];
    for (const line of lines) {
      const [, name = "", value = ""] = /^([^=]*)=([^;]*)/.exec(line) ?? [];
      if (value) cookies.set(name, { value, isLasting: /; *max-age=/i.test(line) });
      else cookies.delete(name);
    }
    if (lines.length === 0) return;
    savedCookies.clear();
    for (const [name, kept] of cookies) if (kept.isLasting) savedCookies.set(name, kept);
  };

  const send = (id: number, method: string, url: string, headers: Headers, body?: Body) => {
    const end = (error: string, isTimeOut = false) => {
      timeOuts.delete(timeOut);
      emit("didCompleteNetworkResponse", [id, error, isTimeOut]);
    };
    const timeOut = () => {
      end("The request timed out.", true);
      call
        .removeAllListeners()
        .on("error", () => undefined)
        .destroy();
    };
    timeOuts.add(timeOut);
    const call = request(url, { method, headers: { ...headers, cookie: cookie() } }, (response) => {
      keepCookies(response);
      let text = "";
      response.setEncoding("utf8");
      response.on("data", (piece: string) => (text += piece));
      response.on(
        "end",
        guard(() => {
          emit("didReceiveNetworkResponse", [id, response.statusCode, response.headers, url]);
          emit("didReceiveNetworkData", [id, text]);
          end("");
        }),
      );
    });
    call.on(
      "error",
      guard((error: Error) => end(error.message)),
    );
    call.end(body?.string);
  };

  let lastId = 0;
  const Networking = {
    addListener: () => undefined,
    removeListeners: () => undefined,
    abortRequest: () => undefined,
    /** Deletes cookies only in memory. On Android, the app may end before the deletion is saved. */
    clearCookies(done: (hadCookies: boolean) => void) {
      cookies.clear();
      done(true);
    },
    sendRequest:
      phone === "android"
        ? (method: string, url: string, id: number, headers: [string, string][], body: Body) =>
            send(id, method, url, Object.fromEntries(headers), body)
        : (
            query: { method: string; url: string; headers: Headers; data?: Body },
            tellId: (id: number) => void,
          ) => {
            const id = ++lastId;
            tellId(id);
            send(id, query.method, query.url, query.headers, query.data);
          },
  };

  const WebSocketModule = {
    addListener: () => undefined,
    removeListeners: () => undefined,
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const socket = new WebSocket(url, { headers: { cookie: cookie() } });
      sockets.set(id, socket);
      const on = (event: string, name: string, describe: (value: unknown) => object) =>
        socket.on(
          event,
          guard((value: unknown) => emit(name, { id, ...describe(value) })),
        );
      on("open", "websocketOpen", () => ({ protocol: "" }));
      on("message", "websocketMessage", (data) => ({ type: "text", data: String(data) }));
      on("close", "websocketClosed", (code) => ({ code, reason: "" }));
      on("error", "websocketFailed", (error) => ({ message: String(error) }));
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close(_code: number, _reason: string, id: number) {
      const socket = sockets.get(id);
      // Android can't close a websocket that is still connecting.
      if (phone === "ios" || socket?.readyState === WebSocket.OPEN) socket?.close();
    },
  };

  const stop = () => sockets.forEach((socket) => socket.terminate());
  /** Ends all open requests with a timeout, as the system does after the app was suspended. */
  const timeOut = () => timeOuts.forEach((end) => end());
  return { modules: { Networking, WebSocketModule }, stop, timeOut };
}

/** Simulates the connection status. Android first reports it as unknown, and updates it later. */
export function simulateConnectivity(phone: PhonePlatform, app: Context, emit: Emit) {
  const found = { type: "wifi", isConnected: true, isInternetReachable: true, details: {} };
  const unknown = { type: "unknown", isConnected: false, isInternetReachable: false, details: {} };
  const getCurrentState = () => {
    if (phone === "ios") return copyToAppAsync(app, found);
    setTimeout(() => emit("netInfo.networkStatusDidChange", found), 250).unref();
    return copyToAppAsync(app, unknown);
  };
  return { RNCNetInfo: { getCurrentState } };
}
