import { randomUuid } from "@/platform/randomUuid";
import { promiseOf, type CallbackMethod } from "./Callback";
import type { HttpAgent } from "./HttpAgent";
import type { LocalStorageQueue } from "./LocalStorageQueue";
import { processFetchErrorAndResponse } from "./processFetchErrorAndResponse";
import { reportError } from "./reportError";
import { jsonHeaders, jsonToString } from "./RestApiClient";
import { ClientError } from "./serviceErrors";
import type { UserTrackerEvent } from "./UserTrackerEvent";

export interface UsageEvent {
  readonly id: string;
  readonly name: UserTrackerEvent;
  readonly properties: object;
  readonly createdAt: number;
  readonly platform: string;
  readonly sessionId?: string | undefined;
  readonly userId?: string | undefined;
  readonly organizationId?: string | undefined;
}

interface UserTrackerOptions {
  readonly isUserTrackerEnabled: boolean;
  readonly platform: string;
}

/** Records what people do, and sends it to the service as soon as that can be reached. */
export class UserTracker {
  private context: Pick<UsageEvent, "sessionId" | "userId" | "organizationId"> = {};
  private isSending = false;
  private lastTurn: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly agent: HttpAgent,
    private readonly queue: LocalStorageQueue<UsageEvent>,
    private readonly options: UserTrackerOptions,
  ) {}

  readonly setSessionId = (sessionId?: string) => this.setContext({ sessionId });
  readonly setUserId = (userId?: string) => this.setContext({ userId });
  readonly setOrganizationId = (organizationId?: string) => this.setContext({ organizationId });

  private setContext(change: typeof this.context) {
    this.context = { ...this.context, ...change };
  }

  readonly track = (name: UserTrackerEvent, properties: object = {}) => {
    const { isUserTrackerEnabled, platform } = this.options;
    if (!isUserTrackerEnabled) return;
    const id = randomUuid();
    const event = { id, name, properties, createdAt: Date.now(), platform, ...this.context };
    this.inTurn(this.queue.push, event)
      .then(() => this.sendWaiting())
      .catch(reportError);
  };

  /** Sends until nothing waits. What the service can't take now goes with a later event. */
  private async sendWaiting() {
    if (this.isSending) return;
    this.isSending = true;
    try {
      for (;;) {
        const events = await this.inTurn(this.queue.getAll);
        if (!events?.length || !(await this.send(events))) return;
        await this.inTurn(this.queue.remove, events);
      }
    } finally {
      this.isSending = false;
    }
  }

  /** Says whether the events are dealt with. */
  private async send(events: readonly UsageEvent[]): Promise<boolean> {
    const post = (done: (error: unknown) => void) =>
      this.agent.request(
        "usage/events",
        { method: "POST", headers: jsonHeaders, body: jsonToString({ events }) },
        (failure, answer) => processFetchErrorAndResponse(failure, answer, done),
      );
    return promiseOf(post).then(() => true, isSettled);
  }

  /** The queue's operations must not overlap: each waits for the one before it. */
  private inTurn<Args extends unknown[], Result>(
    operation: CallbackMethod<Args, Result>,
    ...args: Args
  ): Promise<Result> {
    const result = this.lastTurn.then(() => promiseOf(operation, ...args));
    this.lastTurn = result.catch(() => {});
    return result;
  }
}

/**
 * What the service refuses now, it would refuse for ever, unless it only has too much to do. A page
 * in place of its answer, as an outage or a café's network brings it, refuses nothing.
 */
const isSettled = (error: unknown) =>
  error instanceof ClientError && error.params.statusCode !== 429;
