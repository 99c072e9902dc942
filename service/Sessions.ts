import { createHmac, randomBytes, randomUUID } from "node:crypto";
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, resolve } from "node:path";
import type { Data } from "./Data";

/** An iPhone forgets a cookie that has no end when the app ends. */
const MAX_AGE = 365 * 24 * 60 * 60;

const KEY_FILE = resolve(__dirname, "../node_modules/.cache/session-key");

export interface Session {
  readonly userId: string;
  readonly openedAt: number;
  /** What its cookie holds. */
  readonly token: string;
}

/**
 * Who is signed in, by the cookie that the service gave. The cookie itself says it, and is signed: so
 * people stay signed in when the service is started again.
 */
export class Sessions {
  private readonly key = readKey();
  private readonly ended = new Set<string>();
  private firstValid = 0;
  /** Where the service listens. */
  port = 0;

  constructor(private readonly data: Data) {}

  /** A browser sends the cookies of one port to all: two services need two names for theirs. */
  private get cookie() {
    return `vendaro_session_${this.port}`;
  }

  /** Gives the cookie of a new session. */
  open(userId: string): string {
    const session = [userId, Date.now(), randomUUID()].join("~");
    return `${this.cookie}=${session}~${this.sign(session)}; Path=/; HttpOnly; SameSite=Lax; Max-Age=${MAX_AGE}`;
  }

  /** Ends the session, and gives the header that removes its cookie. */
  close(cookies: string | undefined): string {
    this.ended.add(this.tokenIn(cookies));
    return `${this.cookie}=; Path=/; HttpOnly; SameSite=Lax; Max-Age=0`;
  }

  closeAll() {
    this.firstValid = Date.now();
  }

  /** The open session that a cookie stands for. */
  find(cookies: string | undefined): Session | undefined {
    const token = this.tokenIn(cookies);
    const [userId = "", openedAt, id, signature] = token.split("~");
    const session = { userId, openedAt: Number(openedAt), token };
    const isOurs = signature === this.sign([userId, openedAt, id].join("~"));
    return isOurs && this.isOpen(session) ? session : undefined;
  }

  isOpen({ userId, openedAt, token }: Session): boolean {
    const user = this.data.get("user", userId);
    const hasAccount = user !== undefined && user.status !== "deleted";
    return hasAccount && openedAt >= this.firstValid && !this.ended.has(token);
  }

  private tokenIn(cookies = "") {
    return new RegExp(`(?:^|; *)${this.cookie}=([^;]*)`).exec(cookies)?.[1] ?? "";
  }

  private sign(session: string) {
    return createHmac("sha256", this.key).update(session).digest("hex");
  }
}

/** Each computer makes a key of its own. */
function readKey(): string {
  try {
    return readFileSync(KEY_FILE, "utf8");
  } catch {
    const key = randomBytes(32).toString("hex");
    mkdirSync(dirname(KEY_FILE), { recursive: true });
    writeFileSync(KEY_FILE, key, { mode: 0o600 });
    return key;
  }
}
