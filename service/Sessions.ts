import { randomUUID } from "node:crypto";

const COOKIE = "vendaro_session";

/** Who is signed in, by the cookie that the service gave. */
export class Sessions {
  private readonly people = new Map<string, string>();

  /** Gives the cookie of a new session. */
  open(userId: string): string {
    const token = randomUUID();
    this.people.set(token, userId);
    return `${COOKIE}=${token}; Path=/; HttpOnly; SameSite=Lax`;
  }

  /** Ends the session, and gives the header that removes its cookie. */
  close(cookies: string | undefined): string {
    this.people.delete(tokenIn(cookies));
    return `${COOKIE}=; Path=/; HttpOnly; SameSite=Lax; Max-Age=0`;
  }

  closeAll() {
    this.people.clear();
  }

  personOf(cookies: string | undefined): string | undefined {
    return this.people.get(tokenIn(cookies));
  }
}

const tokenIn = (cookies = "") => new RegExp(`(?:^|; *)${COOKIE}=([^;]*)`).exec(cookies)?.[1] ?? "";
