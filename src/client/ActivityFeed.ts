import { openSocket } from "@/platform/openSocket";
import type { Callback } from "./Callback";
import { ActivityType } from "./entityEnums";
import { EventEmitter } from "./EventEmitter";
import { FeedMessageType } from "./feedProtocol";

/** A message as the service wrote it; only its type has been looked at. */
export interface FeedMessage {
  readonly type: string;
  readonly [name: string]: unknown;
}

type FeedEvents = {
  started: [];
  error: [failure: unknown];
  closed: [];
  message: [message: FeedMessage];
  controlCommand: [message: FeedMessage];
  welcomed: [wasLost: boolean];
  /** The connection is back after a loss: changes may have been missed. */
  reconnected: [];
};

interface FeedOptions {
  readonly url: string;
  readonly deviceType: string;
  /** How long a connection may stay without a ping, or an attempt without a welcome. */
  readonly pingTimeoutMs?: number;
}

type Listeners = EventEmitter<FeedEvents>;

export interface FeedSubscription extends Pick<Listeners, "on" | "once" | "off"> {
  /** Closes the connection, and forgets all listeners. */
  readonly unsubscribe: () => void;
  readonly close: () => void;
  readonly reconnect: () => void;
}

interface Connection {
  /** The socket whose events count: those of one that was replaced come late, and concern nobody. */
  socket: WebSocket | null;
  /** Pings count only after the welcome: they must not keep up an attempt that never got one. */
  isWelcomed: boolean;
  /** Only this tells whether an end was wished for: the close codes differ between platforms. */
  isClosedByUs: boolean;
}

/** The close code when none was given. */
const NO_STATUS = 1005;

const log = (line: string) => console.log(`[Feed] | ${line}`);

/** Hears through a websocket what everybody changes, and replaces a connection that fell silent. */
export class ActivityFeed {
  private readonly events: Listeners = new EventEmitter();
  private isReconnecting = false;
  private latest: Connection | undefined;
  private watchdog: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly options: FeedOptions) {}

  readonly attachListener = this.events.on;
  readonly attachOnceListener = this.events.once;
  readonly detachListener = this.events.off;
  readonly getEventEmitter = () => this.events;

  /** Resolves once the service tells what changes; with true where `reconnected` says so as well. */
  readonly welcomed = () =>
    new Promise<boolean>((resolve) => {
      if (this.latest?.isWelcomed) resolve(false);
      else this.events.once("welcomed", resolve);
    });

  /** Whether what changes now is told by nobody, and no `reconnected` will say so. */
  readonly isOpening = () => !this.latest?.isWelcomed && !this.isReconnecting;

  /** Gives the subscription at once, before its connection stands. */
  readonly subscribe = (callback: Callback<FeedSubscription>) => {
    const connection: Connection = { socket: null, isWelcomed: false, isClosedByUs: false };
    this.connect(connection);
    const close = () => {
      connection.isClosedByUs = true;
      this.stopWatching();
      connection.socket?.close();
    };
    const unsubscribe = () => {
      close();
      connection.socket = null;
      this.events.removeAllListeners();
    };
    const { on, once, off } = this.events;
    const reconnect = () => this.reconnect(connection);
    callback(null, { on, once, off, close, unsubscribe, reconnect });
  };

  private connect(connection: Connection) {
    const socket = openSocket(this.options.url);
    connection.socket = socket;
    connection.isWelcomed = false;
    connection.isClosedByUs = false;
    this.latest = connection;
    this.watch(connection); // an attempt may hang, without a word

    const isWanted = () => connection.socket === socket && !connection.isClosedByUs;
    const whileOpen =
      <Event>(react: (event: Event) => void) =>
      (event: Event) => {
        if (isWanted()) react(event);
      };
    socket.onopen = () => {
      // Android does not close a socket that is still opening.
      if (!isWanted()) return socket.close();
      this.events.emit("started");
      log("Attempt to connect");
    };
    socket.onerror = whileOpen((event) => {
      log("Connection error");
      this.events.emit("error", event);
    });
    socket.onmessage = whileOpen(({ data }) => {
      try {
        this.receive(JSON.parse(String(data)) as FeedMessage, connection);
      } catch (failure) {
        this.events.emit("error", failure);
      }
    });
    socket.onclose = ({ code }) => {
      if (connection.socket !== socket) return;
      this.events.emit("closed");
      log(`Closed with code: ${code}`);
      if (connection.isClosedByUs || code === NO_STATUS) this.stopWatching();
      // All phones lose the service together. Each is back in its own time, after 2 to 10 seconds.
      else this.watch(connection, 1 - 0.8 * Math.random());
    };
  }

  private receive(message: FeedMessage, connection: Connection) {
    switch (message.type) {
      case FeedMessageType.WELCOME:
        this.stopWatching();
        this.greet(connection);
        break;
      case FeedMessageType.PING:
        if (connection.isWelcomed) this.watch(connection);
        break;
      case ActivityType.CONTROL_COMMAND:
        this.events.emit("controlCommand", message);
        break;
      default:
        this.events.emit("message", message);
    }
  }

  private greet(connection: Connection) {
    connection.isWelcomed = true;
    const wasLost = this.isReconnecting;
    this.isReconnecting = false;
    this.events.emit("welcomed", wasLost);
    log(wasLost ? "Connection restored" : "Connection started");
    if (wasLost) this.events.emit("reconnected");
    const { deviceType } = this.options;
    connection.socket?.send(JSON.stringify({ type: "setDeviceInfo", deviceType }));
  }

  private reconnect(connection: Connection) {
    this.isReconnecting = true;
    connection.socket?.close();
    this.connect(connection);
  }

  /** Connects anew after a while without a sign of life, or after a part of it. */
  private watch(connection: Connection, part = 1) {
    const { pingTimeoutMs = 10_000 } = this.options;
    this.stopWatching();
    this.watchdog = setTimeout(() => {
      log("Ping not received. Reconnectiong WS...");
      this.reconnect(connection);
    }, part * pingTimeoutMs);
  }

  private stopWatching() {
    clearTimeout(this.watchdog);
  }
}
