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

/** Records what users do in the app, and sends these usage events to the service. */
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
    this.runQueueOperation(this.queue.push, event)
      .then(() => this.sendStoredEvents())
      .catch(reportError);
  };

  /** Sends all stored events. After a failure, they are sent together with the next event. */
  private async sendStoredEvents() {
    if (this.isSending) return;
    this.isSending = true;
    try {
      for (;;) {
        const events = await this.runQueueOperation(this.queue.getAll);
        if (!events?.length || !(await this.send(events))) return;
        await this.runQueueOperation(this.queue.remove, events);
      }
    } finally {
      this.isSending = false;
    }
  }

  /** Sends events, and returns whether the service has stored or permanently refused them. */
  private async send(events: readonly UsageEvent[]): Promise<boolean> {
    const post = (done: (error: unknown) => void) =>
      this.agent.request(
        "usage/events",
        { method: "POST", headers: jsonHeaders, body: jsonToString({ events }) },
        (failure, response) => processFetchErrorAndResponse(failure, response, done),
      );
    return promiseOf(post).then(() => true, isPermanentRefusal);
  }

  /** Runs one operation at a time, because the queue does not support parallel ones. */
  private runQueueOperation<Args extends unknown[], Result>(
    operation: CallbackMethod<Args, Result>,
    ...args: Args
  ): Promise<Result> {
    const result = this.lastTurn.then(() => promiseOf(operation, ...args));
    this.lastTurn = result.catch(() => {});
    return result;
  }
}

/**
 * Whether the service has refused the events permanently. False for too many requests (429), and
 * for a web page from a proxy or a public network. The events are then sent again later.
 */
const isPermanentRefusal = (error: unknown) =>
  error instanceof ClientError && error.params.statusCode !== 429;
