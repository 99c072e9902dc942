import type { Callback, CallbackMethod } from "@/client/Callback";
import {
  deleteUnsentWrites,
  toStoredRequest,
  storeUnsentWrites,
  type StoredRequest,
} from "./unsentWrites";
import {
  wasAlreadyApplied,
  isServiceUnreached,
  isRateLimited,
  isProxyResponse,
  isWebPageResponse,
  isUnauthorized,
} from "./writeFailures";

/** An edit that is being sent. */
export interface SentEdit {
  readonly id: string;
  /** Whether a write of this edit has been queued. */
  hasWrite?: boolean;
  /** Whether an earlier attempt had already created the object, but got no response. */
  hadArrived?: boolean;
}

interface QueuedWrite {
  readonly send: () => void;
  /** Whether the write was stored by an earlier session. No workflow waits for its response. */
  readonly isFromEarlierSession: boolean;
  /** Number of consecutive attempts to which a gateway or proxy responded, not the service. */
  proxyResponseCount: number;
  readonly method?: string | undefined;
  /** Copy of the request that stays on the device until the service has responded. */
  readonly storedRequest?: StoredRequest | undefined;
  readonly edit?: SentEdit | undefined;
  /** URL of a write that marks an object as read. Only the newest write to each URL is sent. */
  readonly markAsReadUrl?: string | undefined;
  /** Ends the write as if the service had accepted it. Called when a newer write replaces it. */
  readonly skip: () => void;
}

export interface WriteOptions {
  readonly edit?: SentEdit | undefined;
  /** Whether the write only marks an object as read. */
  readonly isMarkAsRead?: boolean;
}

/** Pause in milliseconds before the first retry of a write. Each further pause is twice as long. */
const FIRST_RETRY_DELAY_MS = 1000;
const MAX_RETRY_DELAY_MS = 30_000;

/** Number of consecutive gateway errors after which the write itself is suspected to cause them. */
const MAX_PROXY_RESPONSES = 20;

/**
 * Sends the writes of the user one by one, so that none reaches the service before a write that it
 * depends on. A write without a response is retried until the service responds. Queued writes are
 * also stored on the device, because the system may end the app at any time.
 */
class Outbox {
  private writes: readonly QueuedWrite[] = [];
  /** Id of the user who made the writes. */
  private userId: string | undefined;
  private isOpen = false;
  /**
   * Status of the session check. The check starts when the first write fails with an error that may
   * mean that the session has ended. It is "open" until the service has confirmed the session, and
   * then "settled". If the write fails like this again, it is discarded as the cause of the error.
   */
  private sessionCheck: "open" | "settled" | undefined;
  private retryDelay = FIRST_RETRY_DELAY_MS;
  private retryTimer: ReturnType<typeof setTimeout> | undefined;
  private emptyListeners: (() => void)[] = [];
  /** Called with true when a write gets no response, and with false once the service responds. */
  onConnectionLostChange = (_isLost: boolean) => {};
  /** Called when the session may have ended. */
  onSessionCheckNeeded = () => {};
  /** Called when an edit is sent that had to wait in the queue, or that is retried. */
  onDelayedSend = (_editId: string, _isRepeated: boolean) => {};
  /** Called when a write is refused or discarded, and no workflow waits for its response. */
  onDiscardedWrite = (_error: unknown) => {};

  get isEmpty() {
    return this.writes.length === 0;
  }

  /** Makes an operation send its request through the queue, and retry it until the response. */
  readonly toQueuedOperation =
    <Args extends unknown[], Result>(
      operation: CallbackMethod<Args, Result>,
      { edit, isMarkAsRead }: WriteOptions = {},
    ): CallbackMethod<Args, Result> =>
    (...given) => {
      const args = given.slice(0, -1) as unknown as Args;
      const done = given.at(-1) as Callback<Result>;
      const request = operation.buildRequest?.(...args);
      const write = this.makeWrite((callback) => operation(...args, callback), done, {
        isFromEarlierSession: false,
        method: request?.method,
        // Decide now whether the stored request expires. A change to a new, unsent object never
        // does, even if the object is sent before the change. Don't store writes that mark an
        // object as read: until the next start, the user may have read further on another device.
        storedRequest:
          request && !isMarkAsRead ? toStoredRequest(request, this.storedRequests) : undefined,
        edit,
        markAsReadUrl: isMarkAsRead ? request?.target : undefined,
      });
      // Replace a queued write that marks the same object as read, unless it may have been sent.
      const older = this.writes
        .slice(1)
        .find(({ markAsReadUrl }) => markAsReadUrl && markAsReadUrl === write.markAsReadUrl);
      this.setWrites([...this.writes.filter((one) => one !== older), write]);
      older?.skip();
      if (this.writes.length === 1 && this.isOpen) write.send();
    };

  private makeWrite<Result>(
    call: (callback: Callback<Result>) => void,
    done: Callback<Result>,
    details: Omit<QueuedWrite, "send" | "skip" | "proxyResponseCount">,
  ): QueuedWrite {
    const write: QueuedWrite = {
      ...details,
      proxyResponseCount: 0,
      skip: () => done(null),
      send: () =>
        call((error, result) => {
          if (this.writes[0] !== write) return; // the outbox was cleared during the request
          if (this.shouldRetry(write, error)) return this.scheduleRetry();
          this.sendNext();
          const hadArrived = wasAlreadyApplied(error, details.method);
          if (hadArrived && write.edit) write.edit.hadArrived = details.method !== "DELETE";
          const refusal = hadArrived ? null : error;
          if (!write.isFromEarlierSession) done(refusal, result);
          else if (refusal) this.onDiscardedWrite(refusal);
        }),
    };
    return write;
  }

  /** Whether to retry the write: the service did not respond, or the session may have ended. */
  private shouldRetry(write: QueuedWrite, error: unknown): boolean {
    write.proxyResponseCount = isProxyResponse(error) ? write.proxyResponseCount + 1 : 0;
    const needsSessionCheck =
      isUnauthorized(error) ||
      isWebPageResponse(error) ||
      write.proxyResponseCount > MAX_PROXY_RESPONSES;
    const isWriteFaulty = needsSessionCheck && this.sessionCheck === "settled";
    this.sessionCheck = needsSessionCheck && !isWriteFaulty ? "open" : undefined;
    if (isWriteFaulty) return false;
    if (needsSessionCheck) this.onSessionCheckNeeded();
    if (isServiceUnreached(error) && this.retryDelay === FIRST_RETRY_DELAY_MS)
      this.onConnectionLostChange(true);
    // After a rate limit error, retry only writes of earlier sessions. The user can't repeat them.
    return (
      needsSessionCheck ||
      isServiceUnreached(error) ||
      (write.isFromEarlierSession && isRateLimited(error))
    );
  }

  private setWrites(writes: readonly QueuedWrite[]) {
    this.writes = writes;
    if (this.userId) storeUnsentWrites(this.userId, this.storedRequests);
  }

  private get storedRequests(): readonly StoredRequest[] {
    return this.writes.flatMap(({ storedRequest }) => storedRequest ?? []);
  }

  /**
   * Sets the signed-in user. Puts this user's stored writes before the queued ones, and sends them
   * with `repeat`. Returns whether any write is queued.
   */
  readonly loadStoredWrites = (
    userId: string,
    kept: readonly StoredRequest[],
    repeat: CallbackMethod<[request: StoredRequest], unknown>,
  ): boolean => {
    if (this.userId) return false;
    const writeOf = (request: StoredRequest) =>
      this.makeWrite(
        (callback) => repeat(request, callback),
        () => {},
        { isFromEarlierSession: true, method: request.method, storedRequest: request },
      );
    this.userId = userId;
    this.setWrites([...kept.map(writeOf), ...this.writes]);
    return this.writes.length > 0;
  };

  /** Starts sending the queued writes. */
  readonly open = () => {
    if (this.isOpen) return;
    this.isOpen = true;
    this.sendFirst();
  };

  /** Stops sending. Later writes are queued, but not sent. */
  readonly stop = () => {
    this.isOpen = false;
  };

  /** Retries the first write immediately. Call this when the service may be available again. */
  readonly retry = () => {
    if (this.retryTimer === undefined) return;
    clearTimeout(this.retryTimer);
    this.retryTimer = undefined;
    this.sendFirst(true);
  };

  /** Retries the write that caused a session check. Call this when the session is still valid. */
  readonly confirmSession = () => {
    if (!this.sessionCheck) return;
    this.sessionCheck = "settled";
    this.retry();
  };

  readonly whenEmpty = () =>
    new Promise<void>((resolve) => {
      if (this.writes.length === 0) resolve();
      else this.emptyListeners.push(resolve);
    });

  /** Clears the outbox, but stored writes stay on the device until the same user signs in again. */
  readonly endSession = () => {
    this.userId = undefined;
    this.clear();
  };

  /** Deletes all writes when the user signs out, including their copies on the device. */
  readonly discard = async () => {
    const hadWrites = this.storedRequests.length > 0;
    this.clear();
    // After a start without a connection, the stored writes are not in the queue yet.
    if ((await deleteUnsentWrites()) || hadWrites)
      this.onDiscardedWrite(new Error("Signed out too early"));
  };

  /** Shows an alert if the queue contains changes by the user. Call this before deleting them. */
  readonly reportLoss = () => {
    if (this.storedRequests.length > 0) this.onDiscardedWrite(new Error("The session had ended"));
  };

  /** Clears the outbox. If a user is set, also deletes this user's writes from the device. */
  readonly clear = () => {
    clearTimeout(this.retryTimer);
    this.retryTimer = undefined;
    this.setWrites([]);
    this.userId = undefined;
    this.isOpen = false;
    this.sessionCheck = undefined;
    this.retryDelay = FIRST_RETRY_DELAY_MS;
    this.emptyListeners.splice(0).forEach((tell) => tell());
  };

  private scheduleRetry() {
    this.retryTimer = setTimeout(this.retry, this.retryDelay);
    this.retryDelay = Math.min(2 * this.retryDelay, MAX_RETRY_DELAY_MS);
  }

  private sendNext() {
    if (this.retryDelay > FIRST_RETRY_DELAY_MS) this.onConnectionLostChange(false);
    this.retryDelay = FIRST_RETRY_DELAY_MS;
    this.setWrites(this.writes.slice(1));
    if (this.writes.length > 0) this.sendFirst();
    else this.emptyListeners.splice(0).forEach((tell) => tell());
  }

  private sendFirst(isRepeated = false) {
    if (!this.isOpen) return;
    const [write] = this.writes;
    if (write?.edit) this.onDelayedSend(write.edit.id, isRepeated);
    write?.send();
  }
}

export const outbox = new Outbox();
