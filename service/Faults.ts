import { setTimeout as wait } from "node:timers/promises";

/** A simulated failure for the next requests that match `method` and `path`. */
export interface Fault {
  readonly method?: string;
  /** Path without "/api/", such as "users/*". The `*` matches any one segment. */
  readonly path?: string;
  /** Responds with this HTTP status. The request changes nothing. */
  readonly status?: number;
  readonly body?: unknown;
  /** HTML page to send instead of the JSON response, as a proxy might do. */
  readonly page?: string;
  /** Delay before the request is handled. It ends early if the faults are cleared. */
  readonly delayMs?: number;
  /** Closes the connection, without running the request. */
  readonly drop?: boolean;
  /**
   * Delay after the request was handled, so that the response is outdated. Like `delayMs`, it ends
   * early if the faults are cleared.
   */
  readonly responseDelayMs?: number;
  /** Runs the request, but closes the connection instead of sending the response. */
  readonly dropResponse?: boolean;
  /** Number of requests that this fault affects. By default, all until the faults are cleared. */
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

  /** Returns the fault for a request, if there is one, and counts it as used once. */
  take(method: string, path: string): Fault | undefined {
    const found = this.list.find(
      ({ fault, left }) => left > 0 && matchesRequest(fault, method, path),
    );
    if (found) found.left -= 1;
    return found?.fault;
  }
}

function matchesRequest(fault: Fault, method: string, path: string): boolean {
  if (fault.method && fault.method !== method) return false;
  if (!fault.path) return true;
  const wanted = fault.path.split("/");
  const given = path.split("/");
  return (
    wanted.length === given.length &&
    wanted.every((part, place) => part === "*" || part === given[place])
  );
}
