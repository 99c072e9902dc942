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

/** The live feed: tells every change to all who may see it, whoever made it included. */
export class Feed {
  private readonly server = new WebSocketServer({ noServer: true, maxPayload: 65_536 });
  private readonly lines = new Map<WebSocket, Session>();
  private readonly pings = setInterval(
    () => this.send({ type: FeedMessageType.PING }),
    PING_INTERVAL,
  ).unref(); // a service whose port is taken must end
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
      // Whoever was refused may hang up first.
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

  /** Sends a message to one person's phones, or to all. */
  send(message: object, userId?: string) {
    for (const [connection] of this.linesOf(userId)) this.sendTo(connection, message);
  }

  /** Breaks the line as a dead network does, without a word. */
  drop(userId?: string) {
    for (const [connection] of this.linesOf(userId)) connection.terminate();
  }

  /** Keeps the connections and says nothing on them, no ping and no welcome either. */
  silence(isSilent: boolean) {
    this.isSilent = isSilent;
  }

  /** Sends everybody away. */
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

  /** Tells the others when somebody's first phone has come or the last one gone. */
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

  /** The lines of one person's phones, or all. Whoever has signed out is sent away. */
  private linesOf(userId?: string) {
    for (const [connection, session] of this.lines) {
      if (this.sessions.isOpen(session)) continue;
      this.lines.delete(connection);
      connection.close(1001);
    }
    return [...this.lines].filter(([, session]) => !userId || session.userId === userId);
  }
}
