import { createHmac, randomBytes, randomUUID } from "node:crypto";
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, resolve } from "node:path";
import type { Data } from "./Data";

/** One year, in seconds. On iOS, a cookie without an expiry time is deleted when the app ends. */
const COOKIE_MAX_AGE_SECONDS = 365 * 24 * 60 * 60;

const SIGNING_KEY_FILE = resolve(__dirname, "../node_modules/.cache/session-key");

export interface Session {
  readonly userId: string;
  readonly openedAt: number;
  /** Value of the session's cookie. */
  readonly token: string;
}

/** Manages sessions. The signed cookie contains the user's id, so a restart signs nobody out. */
export class Sessions {
  private readonly key = getSigningKey();
  private readonly endedTokens = new Set<string>();
  private validSince = 0;
  /** Port of the service, which is part of the cookie's name. */
  port = 0;

  constructor(private readonly data: Data) {}

  /** Name of the cookie. It contains the port, because browsers share cookies between ports. */
  private get cookieName() {
    return `vendaro_session_${this.port}`;
  }

  /** Starts a session, and returns the `Set-Cookie` header for it. */
  open(userId: string): string {
    const session = [userId, Date.now(), randomUUID()].join("~");
    return `${this.cookieName}=${session}~${this.sign(session)}; Path=/; HttpOnly; SameSite=Lax; Max-Age=${COOKIE_MAX_AGE_SECONDS}`;
  }

  /** Ends the session, and returns the `Set-Cookie` header that deletes its cookie. */
  close(cookies: string | undefined): string {
    this.endedTokens.add(this.parseToken(cookies));
    return `${this.cookieName}=; Path=/; HttpOnly; SameSite=Lax; Max-Age=0`;
  }

  closeAll() {
    this.validSince = Date.now();
  }

  /** Returns the session for a `Cookie` header, if the session is still valid. */
  find(cookies: string | undefined): Session | undefined {
    const token = this.parseToken(cookies);
    const [userId = "", openedAt, id, signature] = token.split("~");
    const session = { userId, openedAt: Number(openedAt), token };
    const isOurs = signature === this.sign([userId, openedAt, id].join("~"));
    return isOurs && this.isOpen(session) ? session : undefined;
  }

  isOpen({ userId, openedAt, token }: Session): boolean {
    const user = this.data.get("user", userId);
    const hasAccount = user !== undefined && user.status !== "deleted";
    return hasAccount && openedAt >= this.validSince && !this.endedTokens.has(token);
  }

  private parseToken(cookies = "") {
    return new RegExp(`(?:^|; *)${this.cookieName}=([^;]*)`).exec(cookies)?.[1] ?? "";
  }

  private sign(session: string) {
    return createHmac("sha256", this.key).update(session).digest("hex");
  }
}

/** Reads this computer's key for signing cookies. Creates the key on first use. */
function getSigningKey(): string {
  try {
    return readFileSync(SIGNING_KEY_FILE, "utf8");
  } catch {
    const key = randomBytes(32).toString("hex");
    mkdirSync(dirname(SIGNING_KEY_FILE), { recursive: true });
    writeFileSync(SIGNING_KEY_FILE, key, { mode: 0o600 });
    return key;
  }
}
