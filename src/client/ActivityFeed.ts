import { openSocket } from "@/platform/openSocket";
import type { Callback } from "./Callback";
import { ActivityType } from "./entityEnums";
import { EventEmitter } from "./EventEmitter";
import { ConnectionMessageType } from "./feedProtocol";

/** Message as the service sent it. Its fields are not validated yet. */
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
  /** Sent when a lost connection is restored. Updates may have been missed. */
  reconnected: [];
};

interface FeedOptions {
  readonly url: string;
  readonly deviceType: string;
  /** The feed reconnects after this time without a ping or, at first, without a welcome message. */
  readonly pingTimeoutMs?: number;
}

type FeedEventEmitter = EventEmitter<FeedEvents>;

export interface FeedSubscription extends Pick<FeedEventEmitter, "on" | "once" | "off"> {
  /** Closes the connection and removes all listeners of the feed. */
  readonly unsubscribe: () => void;
  readonly close: () => void;
  readonly reconnect: () => void;
}

interface Connection {
  /** The current socket. Events of a replaced socket may still arrive, and are ignored. */
  socket: WebSocket | null;
  /**
   * Whether the service has sent its welcome message. Before it, pings don't extend the timeout, so
   * that a connection that never gets a welcome is replaced.
   */
  isWelcomed: boolean;
  /** Whether the app closed the connection itself. The close code for this varies by platform. */
  isClosedByUs: boolean;
}

/** Close code for a deliberate close without a reason. The feed then does not reconnect. */
const NO_STATUS_CLOSE_CODE = 1005;

const log = (line: string) => console.log(`[Feed] | ${line}`);

/** Receives live updates through a websocket, and reconnects when the service stops responding. */
export class ActivityFeed {
  private readonly events: FeedEventEmitter = new EventEmitter();
  private isReconnecting = false;
  private latestConnection: Connection | undefined;
  private pingTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly options: FeedOptions) {}

  readonly attachListener = this.events.on;
  readonly attachOnceListener = this.events.once;
  readonly detachListener = this.events.off;
  readonly getEventEmitter = () => this.events;

  /**
   * Resolves when the feed is ready to receive updates. Resolves to true if a `reconnected` event
   * follows. Its listeners then fetch the missed updates, so the caller need not.
   */
  readonly waitForWelcome = () =>
    new Promise<boolean>((resolve) => {
      if (this.latestConnection?.isWelcomed) resolve(false);
      else this.events.once("welcomed", resolve);
    });

  /**
   * Whether the first connection is still opening. If so, the caller must fetch the updates missed
   * until it is ready, because `reconnected` follows only if the first attempt fails.
   */
  readonly isOpening = () => !this.latestConnection?.isWelcomed && !this.isReconnecting;

  /** Starts to connect. Passes the subscription to the callback before the connection is open. */
  readonly subscribe = (callback: Callback<FeedSubscription>) => {
    const connection: Connection = { socket: null, isWelcomed: false, isClosedByUs: false };
    this.connect(connection);
    const close = () => {
      connection.isClosedByUs = true;
      this.stopPingTimer();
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
    this.latestConnection = connection;
    this.startPingTimer(connection); // a connection attempt may hang without an error

    const isWanted = () => connection.socket === socket && !connection.isClosedByUs;
    const whileOpen =
      <Event>(react: (event: Event) => void) =>
      (event: Event) => {
        if (isWanted()) react(event);
      };
    socket.onopen = () => {
      // Android ignores `close` while a socket is opening, so close an unneeded socket here.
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
      if (connection.isClosedByUs || code === NO_STATUS_CLOSE_CODE) this.stopPingTimer();
      // Reconnect after a random time of 2 to 10 seconds. When the service restarts, all clients
      // lose the connection, and must not all come back at the same moment.
      else this.startPingTimer(connection, 1 - 0.8 * Math.random());
    };
  }

  private receive(message: FeedMessage, connection: Connection) {
    switch (message.type) {
      case ConnectionMessageType.WELCOME:
        this.stopPingTimer();
        this.onWelcome(connection);
        break;
      case ConnectionMessageType.PING:
        if (connection.isWelcomed) this.startPingTimer(connection);
        break;
      case ActivityType.CONTROL_COMMAND:
        this.events.emit("controlCommand", message);
        break;
      default:
        this.events.emit("message", message);
    }
  }

  private onWelcome(connection: Connection) {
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

  /**
   * Starts the timer that reconnects after the ping timeout, or after a `part` of it (0.5 is half).
   */
  private startPingTimer(connection: Connection, part = 1) {
    const { pingTimeoutMs = 10_000 } = this.options;
    this.stopPingTimer();
    this.pingTimer = setTimeout(() => {
      log("Ping not received. Reconnectiong WS...");
      this.reconnect(connection);
    }, part * pingTimeoutMs);
  }

  private stopPingTimer() {
    clearTimeout(this.pingTimer);
  }
}
