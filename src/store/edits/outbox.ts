import type { Callback, CallbackMethod } from "@/client/Callback";
import { keptOf, storeUnsentWrites, type KeptRequest } from "./unsentWrites";
import {
  hasArrivedBefore,
  isLost,
  isOneOfTooMany,
  isOutage,
  isPage,
  isUnknownSender,
} from "./writeFailures";

/** An edit on its way. */
export interface SentEdit {
  readonly id: string;
  /** Its first write is in the outbox. */
  hasWrite?: boolean;
  /** It makes something that the service had before the last try: only an answer was lost. */
  hadArrived?: boolean;
}

interface Write {
  readonly send: () => void;
  /** Whoever waited for its answer is gone. */
  readonly isLeft: boolean;
  /** How often in a row something else has answered in the place of the service. */
  outages: number;
  readonly method?: string | undefined;
  /** What the device keeps of it. */
  readonly kept?: KeptRequest | undefined;
  readonly edit?: SentEdit | undefined;
  /** What it marks as read. Of such marks that wait, only the newest goes out. */
  readonly readTarget?: string | undefined;
  /** Ends it unsent: a newer mark says the same and more. */
  readonly skip: () => void;
}

export interface WriteOptions {
  readonly edit?: SentEdit | undefined;
  /** It only tells how far the person has read. */
  readonly isReadMark?: boolean;
}

/** How long it waits before it sends a lost write again; longer each time. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/** After so many in a row, some ten minutes, the service may be breaking on just this write. */
const MOST_OUTAGES = 20;

/**
 * Sends the writes of the person one after the other, so that nothing reaches the service before what
 * it builds on. One that is lost on the way is repeated until the service answers. The device keeps
 * what waits, as phones end apps at any time.
 */
class Outbox {
  private writes: readonly Write[] = [];
  /** Whose writes they are. */
  private userId: string | undefined;
  private isOpen = false;
  /**
   * "open" if the last answer to the first write left in doubt who writes, and "settled" once the service has
   * said who: if that write then fails once more, it is itself to blame.
   */
  private doubt: "open" | "settled" | undefined;
  private pause = FIRST_PAUSE;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private emptied: (() => void)[] = [];
  /** Told when a write is lost, once until one gets through again, and then. */
  onLine = (_isLost: boolean) => {};
  /** Told when the service does not know who writes. */
  onUnknownSender = () => {};
  /** Told when an edit goes out that had to wait for other writes, or for the connection. */
  onLateSend = (_editId: string, _isRepeated: boolean) => {};
  /** Told when a write is lost or refused that nobody waits for any more. */
  onLostWrite = (_error: unknown) => {};

  get isEmpty() {
    return this.writes.length === 0;
  }

  /** The same operation, which then takes as long as it takes. */
  readonly keeping =
    <Args extends unknown[], Result>(
      operation: CallbackMethod<Args, Result>,
      { edit, isReadMark }: WriteOptions = {},
    ): CallbackMethod<Args, Result> =>
    (...given) => {
      const args = given.slice(0, -1) as unknown as Args;
      const done = given.at(-1) as Callback<Result>;
      const request = operation.requestOf?.(...args);
      const write = this.makeWrite((callback) => operation(...args, callback), done, {
        isLeft: false,
        method: request?.method,
        // Decided now: it also has to last once the service has what it changes. A read mark does not:
        // on another phone, the person may soon have read further.
        kept: request && !isReadMark ? keptOf(request, this.keptRequests) : undefined,
        edit,
        readTarget: isReadMark ? request?.target : undefined,
      });
      // The first may be on its way.
      const older = this.writes
        .slice(1)
        .find(({ readTarget }) => readTarget && readTarget === write.readTarget);
      this.setWrites([...this.writes.filter((one) => one !== older), write]);
      older?.skip();
      if (this.writes.length === 1 && this.isOpen) write.send();
    };

  private makeWrite<Result>(
    call: (callback: Callback<Result>) => void,
    done: Callback<Result>,
    details: Omit<Write, "send" | "skip" | "outages">,
  ): Write {
    const write: Write = {
      ...details,
      outages: 0,
      skip: () => done(null),
      send: () =>
        call((error, result) => {
          if (this.writes[0] !== write) return; // forgotten
          if (this.isUnanswered(write, error)) return this.repeatLater();
          this.takeNext();
          const hadArrived = hasArrivedBefore(error, details.method);
          if (hadArrived && write.edit) write.edit.hadArrived = details.method !== "DELETE";
          const refusal = hadArrived ? null : error;
          if (!write.isLeft) done(refusal, result);
          else if (refusal) this.onLostWrite(refusal);
        }),
    };
    return write;
  }

  /** Whether the service itself has yet to answer a write, knowing who sends it. */
  private isUnanswered(write: Write, error: unknown): boolean {
    write.outages = isOutage(error) ? write.outages + 1 : 0;
    const isDoubtful = isUnknownSender(error) || isPage(error) || write.outages > MOST_OUTAGES;
    const isToBlame = isDoubtful && this.doubt === "settled";
    this.doubt = isDoubtful && !isToBlame ? "open" : undefined;
    if (isToBlame) return false;
    if (isDoubtful) this.onUnknownSender();
    if (isLost(error) && this.pause === FIRST_PAUSE) this.onLine(true);
    // A whole tunnel's writes may be too many at once, and nobody sees these to send them again.
    return isDoubtful || isLost(error) || (write.isLeft && isOneOfTooMany(error));
  }

  private setWrites(writes: readonly Write[]) {
    this.writes = writes;
    if (this.userId) storeUnsentWrites(this.userId, this.keptRequests);
  }

  private get keptRequests(): readonly KeptRequest[] {
    return this.writes.flatMap(({ kept }) => kept ?? []);
  }

  /**
   * Tells whose writes these are. What the device has kept of the same person's comes first; `repeat`
   * sends it. Says whether anything waits.
   */
  readonly load = (
    userId: string,
    kept: readonly KeptRequest[],
    repeat: CallbackMethod<[request: KeptRequest], unknown>,
  ): boolean => {
    if (this.userId) return false;
    const writeOf = (request: KeptRequest) =>
      this.makeWrite(
        (callback) => repeat(request, callback),
        () => {},
        { isLeft: true, method: request.method, kept: request },
      );
    this.userId = userId;
    this.setWrites([...kept.map(writeOf), ...this.writes]);
    return this.writes.length > 0;
  };

  /** Until then, nothing goes out. */
  readonly open = () => {
    if (this.isOpen) return;
    this.isOpen = true;
    this.sendFirst();
  };

  /** From then on, nothing does so any more. */
  readonly shut = () => {
    this.isOpen = false;
  };

  /** To be called when the service may be back. */
  readonly retry = () => {
    if (this.timer === undefined) return;
    clearTimeout(this.timer);
    this.timer = undefined;
    this.sendFirst(true);
  };

  /** To be called when the service has said after all who writes. */
  readonly trustSender = () => {
    if (!this.doubt) return;
    this.doubt = "settled";
    this.retry();
  };

  /** Resolves once the service has answered all writes. */
  readonly settle = () =>
    new Promise<void>((resolve) => {
      if (this.writes.length === 0) resolve();
      else this.emptied.push(resolve);
    });

  /** The service has ended the session. What the device keeps goes out when the same person is back. */
  readonly close = () => {
    this.userId = undefined;
    this.forget();
  };

  /** The person signs out: not even what an earlier session has left may stay. */
  readonly discard = () => {
    if (this.keptRequests.length > 0) this.onLostWrite(new Error("Signed out too early"));
    this.forget();
    storeUnsentWrites("", []);
  };

  /** Nothing of one person may go out under the sign-in of the next, or stay on the device. */
  readonly forget = () => {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.setWrites([]);
    this.userId = undefined;
    this.isOpen = false;
    this.doubt = undefined;
    this.pause = FIRST_PAUSE;
    this.emptied.splice(0).forEach((tell) => tell());
  };

  private repeatLater() {
    this.timer = setTimeout(this.retry, this.pause);
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
  }

  private takeNext() {
    if (this.pause > FIRST_PAUSE) this.onLine(false);
    this.pause = FIRST_PAUSE;
    this.setWrites(this.writes.slice(1));
    if (this.writes.length > 0) this.sendFirst();
    else this.emptied.splice(0).forEach((tell) => tell());
  }

  private sendFirst(isRepeated = false) {
    if (!this.isOpen) return;
    const [write] = this.writes;
    if (write?.edit) this.onLateSend(write.edit.id, isRepeated);
    write?.send();
  }
}

export const outbox = new Outbox();
