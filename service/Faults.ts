import { setTimeout as wait } from "node:timers/promises";

/** What a test makes go wrong with the next requests that match. */
export interface Fault {
  readonly method?: string;
  /** As in the routes, with `*` for any one part. */
  readonly path?: string;
  /** Answers with this status, and does nothing else. */
  readonly status?: number;
  readonly body?: unknown;
  /** With the status: a page, as a proxy answers in place of the service. */
  readonly page?: string;
  /** Handles the request this much later, or as soon as the faults are cleared. */
  readonly delayMs?: number;
  /** Breaks the connection, and does nothing. */
  readonly drop?: boolean;
  /** Gives the answer this much later: what changes meanwhile is not in it. */
  readonly answerDelayMs?: number;
  /** Does what is asked, then breaks the connection in place of an answer. */
  readonly dropAnswer?: boolean;
  /** For how many requests; without it, until the faults are ended. */
  readonly times?: number;
}

export class Faults {
  private list: { fault: Fault; left: number }[] = [];
  private clearing = new AbortController();

  add(fault: Fault) {
    this.list.push({ fault, left: fault.times ?? Infinity });
  }

  clear() {
    this.list = [];
    this.clearing.abort();
    this.clearing = new AbortController();
  }

  /** Waits until the time is over or the faults are cleared. */
  async delay(durationMs: number) {
    const { signal } = this.clearing;
    await wait(durationMs, undefined, { signal }).catch(() => undefined);
  }

  /** The fault that this request meets, used up by one. */
  take(method: string, path: string): Fault | undefined {
    const found = this.list.find(({ fault, left }) => left > 0 && matches(fault, method, path));
    if (found) found.left -= 1;
    return found?.fault;
  }
}

function matches(fault: Fault, method: string, path: string): boolean {
  if (fault.method && fault.method !== method) return false;
  if (!fault.path) return true;
  const wanted = fault.path.split("/");
  const given = path.split("/");
  return (
    wanted.length === given.length &&
    wanted.every((part, place) => part === "*" || part === given[place])
  );
}
