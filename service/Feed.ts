import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import { WebSocketServer, type WebSocket } from "ws";
import { ActivityType } from "@/client/entityEnums";
import { FeedMessageType } from "@/client/feedProtocol";
import { maySee } from "./access";
import type { Change, Data } from "./Data";
import { messagesFor } from "./feedMessages";
import type { Session, Sessions } from "./Sessions";

const PING_INTERVAL = 4000;

/** The live feed. Sends each change to all users who may see it, including the user who made it. */
export class Feed {
  private readonly server = new WebSocketServer({ noServer: true, maxPayload: 65_536 });
  private readonly lines = new Map<WebSocket, Session>();
  private readonly pings = setInterval(
    () => this.send({ type: FeedMessageType.PING }),
    PING_INTERVAL,
  ).unref(); // lets the process exit if its port is already in use
  private isSilent = false;

  constructor(
    private readonly data: Data,
    private readonly sessions: Sessions,
  ) {
    data.onChange((change) => this.tell(change));
  }

  connect(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const session = this.sessions.find(request.headers.cookie);
    if (!session) {
      // Without this listener, the process would crash if the client disconnects first.
      socket.on("error", () => socket.destroy());
      socket.end("HTTP/1.1 401 Unauthorized\r\n\r\n");
      return;
    }
    this.server.handleUpgrade(request, socket, head, (connection) => {
      const { userId } = session;
      this.lines.set(connection, session);
      connection.on("close", () => {
        this.lines.delete(connection);
        this.tellPresence(userId);
      });
      connection.on("error", () => connection.terminate());
      this.sendTo(connection, { type: FeedMessageType.WELCOME });
      this.tellPresence(userId);
    });
  }

  /** Sends a message to all devices of one user, or to all users. */
  send(message: object, userId?: string) {
    for (const [connection] of this.linesOf(userId)) this.sendTo(connection, message);
  }

  /** Breaks the connections without a closing message, as a network failure does. */
  drop(userId?: string) {
    for (const [connection] of this.linesOf(userId)) connection.terminate();
  }

  /** Keeps the connections open, but stops all messages and pings while `isSilent` is true. */
  silence(isSilent: boolean) {
    this.isSilent = isSilent;
  }

  disconnect() {
    for (const connection of this.lines.keys()) connection.close(1001);
    this.lines.clear();
  }

  close() {
    clearInterval(this.pings);
    this.server.close();
  }

  private tell(change: Change) {
    for (const [connection, { userId }] of this.linesOf()) {
      for (const message of messagesFor(this.data, change, userId)) {
        this.sendTo(connection, message);
      }
    }
  }

  /** Notifies other users when a user's first device connects, or the last one disconnects. */
  private tellPresence(userId: string) {
    const { online } = this.data;
    const isOnline = this.linesOf(userId).length > 0;
    if (isOnline === online.has(userId)) return;
    if (isOnline) online.add(userId);
    else online.delete(userId);
    const user = this.data.get("user", userId);
    for (const [connection, other] of this.linesOf()) {
      if (user && other.userId !== userId && maySee(this.data, other.userId, "user", user)) {
        this.sendTo(connection, { type: ActivityType.ONLINE_STATUS, userId, isOnline });
      }
    }
  }

  private sendTo(connection: WebSocket, message: object) {
    if (!this.isSilent) connection.send(JSON.stringify(message));
  }

  /** Returns the connections of one user, or all. First closes those whose session has ended. */
  private linesOf(userId?: string) {
    for (const [connection, session] of this.lines) {
      if (this.sessions.isOpen(session)) continue;
      this.lines.delete(connection);
      connection.close(1001);
    }
    return [...this.lines].filter(([, session]) => !userId || session.userId === userId);
  }
}
