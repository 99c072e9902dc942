import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import { WebSocketServer, type WebSocket } from "ws";
import { ActivityType } from "@/client/entityEnums";
import { ConnectionMessageType } from "@/client/feedProtocol";
import { canUserSee } from "./access";
import type { Change, Data } from "./Data";
import { createFeedMessages } from "./feedMessages";
import type { Session, Sessions } from "./Sessions";

const PING_INTERVAL_MS = 4000;

/** The live feed. Sends each change to all users who may see it, including the user who made it. */
export class Feed {
  private readonly server = new WebSocketServer({ noServer: true, maxPayload: 65_536 });
  private readonly sessionByConnection = new Map<WebSocket, Session>();
  private readonly pings = setInterval(
    () => this.send({ type: ConnectionMessageType.PING }),
    PING_INTERVAL_MS,
  ).unref(); // otherwise, the timer keeps the process alive if the service's port is taken
  private isSilent = false;

  constructor(
    private readonly data: Data,
    private readonly sessions: Sessions,
  ) {
    data.onChange((change) => this.sendChange(change));
  }

  connect(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const session = this.sessions.find(request.headers.cookie);
    if (!session) {
      // Without this listener, the process would crash if the client disconnects early.
      socket.on("error", () => socket.destroy());
      socket.end("HTTP/1.1 401 Unauthorized\r\n\r\n");
      return;
    }
    this.server.handleUpgrade(request, socket, head, (connection) => {
      const { userId } = session;
      this.sessionByConnection.set(connection, session);
      connection.on("close", () => {
        this.sessionByConnection.delete(connection);
        this.sendPresence(userId);
      });
      connection.on("error", () => connection.terminate());
      this.sendTo(connection, { type: ConnectionMessageType.WELCOME });
      this.sendPresence(userId);
    });
  }

  /** Sends a message to all devices of one user, or to all users. */
  send(message: object, userId?: string) {
    for (const [connection] of this.getConnections(userId)) this.sendTo(connection, message);
  }

  /** Breaks the connections without a closing message, as a network failure does. */
  drop(userId?: string) {
    for (const [connection] of this.getConnections(userId)) connection.terminate();
  }

  /** Keeps the connections open, but stops all messages and pings while `isSilent` is true. */
  setSilent(isSilent: boolean) {
    this.isSilent = isSilent;
  }

  disconnect() {
    for (const connection of this.sessionByConnection.keys()) connection.close(1001);
    this.sessionByConnection.clear();
  }

  close() {
    clearInterval(this.pings);
    this.server.close();
  }

  private sendChange(change: Change) {
    for (const [connection, { userId }] of this.getConnections()) {
      for (const message of createFeedMessages(this.data, change, userId)) {
        this.sendTo(connection, message);
      }
    }
  }

  /** Notifies other users when a user's first device connects, or the last one disconnects. */
  private sendPresence(userId: string) {
    const { onlineUserIds: online } = this.data;
    const isOnline = this.getConnections(userId).length > 0;
    if (isOnline === online.has(userId)) return;
    if (isOnline) online.add(userId);
    else online.delete(userId);
    const user = this.data.get("user", userId);
    for (const [connection, other] of this.getConnections()) {
      if (user && other.userId !== userId && canUserSee(this.data, other.userId, "user", user)) {
        this.sendTo(connection, { type: ActivityType.ONLINE_STATUS, userId, isOnline });
      }
    }
  }

  private sendTo(connection: WebSocket, message: object) {
    if (!this.isSilent) connection.send(JSON.stringify(message));
  }

  /** Returns the connections of one user, or of all users. Closes those whose session has ended. */
  private getConnections(userId?: string) {
    for (const [connection, session] of this.sessionByConnection) {
      if (this.sessions.isOpen(session)) continue;
      this.sessionByConnection.delete(connection);
      connection.close(1001);
    }
    return [...this.sessionByConnection].filter(
      ([, session]) => !userId || session.userId === userId,
    );
  }
}
