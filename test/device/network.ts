import { request, type IncomingMessage } from "node:http";
import { WebSocket } from "ws";
import type { Phone } from "@/platform/phone";
import type { Guard } from "./runtime";

type Emit = (name: string, ...values: unknown[]) => void;
type Headers = Readonly<Record<string, string>>;
interface Body {
  readonly string?: string;
}

/** The phone's requests and sockets. */
export function createNetwork(
  phone: Phone,
  savedCookies: Map<string, string>,
  guard: Guard,
  emit: Emit,
) {
  const sockets = new Map<number, WebSocket>();
  const timeOuts = new Set<() => void>();
  const cookies = new Map(savedCookies);
  const cookie = () => [...cookies].map((pair) => pair.join("=")).join("; ");

  /** With a new cookie, a phone writes down at once which it has. Those without an end date go. */
  const keepCookies = ({ headers }: IncomingMessage) => {
    for (const line of headers["set-cookie"] ?? []) {
      const [, name = "", value = ""] = /^([^=]*)=([^;]*)/.exec(line) ?? [];
      if (value) cookies.set(name, value);
      else cookies.delete(name);
      for (const saved of savedCookies.keys()) if (!cookies.has(saved)) savedCookies.delete(saved);
      if (value && /; *max-age=/i.test(line)) savedCookies.set(name, value);
    }
  };

  const send = (id: number, method: string, url: string, headers: Headers, body?: Body) => {
    const end = (error: string, isTimeOut = false) => {
      timeOuts.delete(timeOut);
      emit("didCompleteNetworkResponse", [id, error, isTimeOut]);
    };
    const timeOut = () => {
      end("The request timed out.", true);
      call.removeAllListeners().on("error", () => undefined).destroy();
    };
    timeOuts.add(timeOut);
    const call = request(url, { method, headers: { ...headers, cookie: cookie() } }, (answer) => {
      keepCookies(answer);
      let text = "";
      answer.setEncoding("utf8");
      answer.on("data", (piece: string) => (text += piece));
      answer.on(
        "end",
        guard(() => {
          emit("didReceiveNetworkResponse", [id, answer.statusCode, answer.headers, url]);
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
    /** What was written down stays until the next cookie comes. */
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
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  };

  const stop = () => sockets.forEach((socket) => socket.terminate());
  /** The system gives up on all requests, as it does with those that the app has slept through. */
  const timeOut = () => timeOuts.forEach((end) => end());
  return { modules: { Networking, WebSocketModule }, stop, timeOut };
}
