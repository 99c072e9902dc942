import type { Callback, CallbackMethod } from "@/client/Callback";
import { ErrorCode, ServiceError, UnsupportedContentTypeError } from "@/client/serviceErrors";
import { ResponseCode } from "@/store/requests/requestEnums";

interface Write {
  readonly send: () => void;
  readonly editId: string | undefined;
  /** It has been sent before, and nobody knows whether it arrived. */
  isRepeated: boolean;
}

/** How long it waits before it sends a lost write again; longer each time. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/**
 * Sends the writes of the person one after the other, so that nothing reaches the service before what
 * it builds on. One that is lost on the way is repeated until the service answers.
 */
class Outbox {
  private writes: readonly Write[] = [];
  private pause = FIRST_PAUSE;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private emptied: (() => void)[] = [];
  /** Told when a write is lost, once until one gets through again. */
  onLoss = () => {};
  /** Told when an edit goes out that had to wait for other writes, or for the connection. */
  onLateSend = (_editId: string) => {};

  /** The same operation, which then takes as long as it takes. */
  readonly keeping =
    <Args extends unknown[], Result>(
      operation: CallbackMethod<Args, Result>,
      editId?: string,
    ): CallbackMethod<Args, Result> =>
    (...given) => {
      const args = given.slice(0, -1) as unknown as Args;
      const done = given.at(-1) as Callback<Result>;
      const write: Write = {
        editId,
        isRepeated: false,
        send: () =>
          operation(...args, (error, result) => {
            if (this.writes[0] !== write) return; // forgotten
            if (isLost(error)) return this.repeatLater(write);
            const isDone = write.isRepeated && hasArrivedBefore(error, operation.verb);
            this.takeNext();
            done(isDone ? null : error, result);
          }),
      };
      this.writes = [...this.writes, write];
      if (this.writes.length === 1) write.send();
    };

  /** To be called when the service may be back. */
  readonly retry = () => {
    if (this.timer === undefined) return;
    clearTimeout(this.timer);
    this.timer = undefined;
    this.sendFirst();
  };

  /** Resolves once the service has answered all writes. */
  readonly settle = () =>
    new Promise<void>((resolve) => {
      if (this.writes.length === 0) resolve();
      else this.emptied.push(resolve);
    });

  /** Nothing of one person may go out under the sign-in of the next. */
  readonly forget = () => {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.writes = [];
    this.pause = FIRST_PAUSE;
    this.emptied.splice(0).forEach((tell) => tell());
  };

  private repeatLater(write: Write) {
    write.isRepeated = true;
    if (this.pause === FIRST_PAUSE) this.onLoss();
    this.timer = setTimeout(this.retry, this.pause);
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
  }

  private takeNext() {
    this.pause = FIRST_PAUSE;
    this.writes = this.writes.slice(1);
    if (this.writes.length > 0) this.sendFirst();
    else this.emptied.splice(0).forEach((tell) => tell());
  }

  private sendFirst() {
    const [write] = this.writes;
    if (write?.editId) this.onLateSend(write.editId);
    write?.send();
  }
}

export const outbox = new Outbox();

/** The content, address or headers of a request are too large for whatever stands before the service. */
const TOO_LARGE: readonly unknown[] = [413, 414, 431];

/**
 * Only the service itself can refuse: neither a gateway before it nor a page of some café's network.
 * But what is too large for those would never get through, and hold up all that follows.
 */
function isLost(error: unknown): boolean {
  if (error instanceof UnsupportedContentTypeError) return !TOO_LARGE.includes(error.status);
  if (!(error instanceof ServiceError)) return false;
  const { statusCode = 0 } = error.params;
  return error.code === ErrorCode.FETCH_ERROR || (statusCode >= 502 && statusCode <= 504);
}

/** Then it was only the answer that got lost: what was made is there, what was deleted is gone. */
function hasArrivedBefore(error: unknown, verb = ""): boolean {
  if (!(error instanceof ServiceError)) return false;
  const { statusCode } = error.params;
  return verb === "DELETE"
    ? statusCode === ResponseCode.RESOURCE_NOT_FOUND
    : creatingVerbs.includes(verb) && statusCode === ResponseCode.CONFLICT;
}

const creatingVerbs = ["PUT", "POST"];
