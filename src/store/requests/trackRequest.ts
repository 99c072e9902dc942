import { reportError } from "@/client/reportError";
import { isRefusal } from "@/client/serviceErrors";
import { is, type AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { batchActions } from "@/store/batchActions";
import { editsActions } from "@/store/edits/actions";
import { countGaps, newsSince } from "@/store/edits/news";
import { delay, put, race, select, take, waitFor, wakeUp, type Workflow } from "@/store/effects";
import type { RootState } from "@/store/rootState";
import { requestActions, type StatusDetails } from "./actions";
import { RequestStatus, ResponseCode } from "./requestEnums";
import type { RequestObjectId } from "./requestId";
import type { RequestType } from "./requestType";
import { requestSelectors, type RequestProps } from "./selectors";

interface TrackOptions {
  /** Context of the request: kept with each status, and part of a crash report. */
  readonly data?: Readonly<Record<string, unknown>>;
  /** Whether the success may raise its alert; a failure always does. */
  readonly showAlert?: boolean;
  /** A refusal that belongs to the normal run of things: recorded, but no crash to report. */
  readonly isExpected?: (error: unknown) => boolean;
  /** Records the failure without its error, so that no alert follows. */
  readonly isFailureSilent?: boolean;
  /**
   * Tells neither the person nor the crash reports of a failure: they know of the outage since the
   * first try, nobody has asked for this, or nobody would miss it.
   */
  readonly isQuiet?: boolean;
  /** Makes the action that follows a recorded failure. */
  readonly onFailure?: (error: unknown) => AnyAction;
}

/** What a step gives that the person had no right to take: its request stays "LOADING". */
export const NOT_ALLOWED = "notAllowed";

/** What a step gives that fails without a word: nobody waits for it any more, or all know why. */
export const ABANDONED = "abandoned";

/** What a step gives when a newer try of the same request says how that stands, or that is forgotten. */
const OVERTAKEN = "overtaken";

type Outcome = typeof NOT_ALLOWED | typeof ABANDONED | typeof OVERTAKEN;
type Results = readonly AnyAction[] | Outcome | void;

/**
 * Runs a step that calls the service and records how it goes: "LOADING" before it, "SUCCESS" after
 * its results are in the store, "FAILURE" when it throws. A failure is also reported, raises its
 * alert and goes no further. Actions that the step gives are dispatched in one batch with the success.
 */
export function* trackRequest(
  requestType: RequestType,
  objectId: RequestObjectId,
  step: () => Workflow<Results>,
  { data, showAlert, isExpected, isFailureSilent, isQuiet, onFailure }: TrackOptions = {},
): Workflow<boolean> {
  const record = (status: RequestStatus, details: StatusDetails = {}) =>
    requestActions.onSetRequestStatus(requestType, objectId, status, {
      ...(data && { data }),
      ...details,
    });
  try {
    yield* put(record(RequestStatus.LOADING));
    const results = yield* step();
    if (results === NOT_ALLOWED || results === OVERTAKEN) return false;
    if (results === ABANDONED) {
      yield* put(record(RequestStatus.FAILURE));
      return false;
    }
    const success = record(RequestStatus.SUCCESS, showAlert === undefined ? {} : { showAlert });
    yield* put(results ? batchActions([...results, success]) : success);
    return true;
  } catch (error) {
    if (!isQuiet && !isExpected?.(error)) reportError(error, data);
    if (isRefusal(error, ResponseCode.UNAUTHORIZED)) yield* put(editsActions.onUnknownPerson());
    const details = { error, ...(isQuiet && { showAlert: false }) };
    yield* put(record(RequestStatus.FAILURE, isFailureSilent ? {} : details));
    if (onFailure) yield* put(onFailure(error));
    return false;
  }
}

interface FetchOptions extends TrackOptions {
  /** Somebody waits for the answer: after a failure it is asked for again, unless it was refused. */
  readonly isVital?: boolean;
}

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/**
 * The same for a step that only asks the service. The answer speaks of the time of the question: what
 * is known to have changed since is laid over it again.
 */
export function* trackFetch(
  requestType: RequestType,
  objectId: RequestObjectId,
  step: FetchStep,
  { isVital = false, ...options }: FetchOptions = {},
): Workflow<boolean> {
  const request = { requestType, objectId };
  let answer: Answer | typeof ABANDONED | undefined;
  let isOvertaken = false;
  function* fetch(): Workflow<Results> {
    const count = yield* select(requestSelectors.selectRequestCount, request);
    answer = yield* ask(request, count, step);
    // Leaving a workspace forgets its requests. As a failure, this one would be tried again in the next.
    const isForgotten = !(yield* select(requestSelectors.selectRequestStatus, request));
    if (answer === ABANDONED && isForgotten) return OVERTAKEN;
    isOvertaken = (yield* select(requestSelectors.selectRequestCount, request)) > count;
    const results = answer === ABANDONED ? ABANDONED : answer.results;
    if (!isOvertaken) return results;
    if (results && results !== ABANDONED) yield* put(batchActions(results));
    return OVERTAKEN;
  }
  const isRecorded = yield* trackRequest(requestType, objectId, fetch, options);
  if (answer === ABANDONED) return false;
  const isDone = isRecorded || isOvertaken;
  if (isDone && answer) for (const news of newsSince(answer.time)) yield* put(news);
  return isDone || !isVital ? isDone : yield* repeatFetch(requestType, objectId, step);
}

type FetchStep = () => Workflow<readonly AnyAction[] | void>;

interface Answer {
  readonly results: readonly AnyAction[] | void;
  /** When it was asked for, by the clock of the news. */
  readonly time: number;
}

/**
 * Asks, and does so anew once the live feed is back after a loss, as nobody knows what has changed
 * meanwhile. Gives up if a newer question is answered first, or if the person leaves the workspace.
 */
function* ask(
  request: RequestProps,
  count: number,
  step: FetchStep,
): Workflow<Answer | typeof ABANDONED> {
  const hasNewer = (state: RootState) =>
    requestSelectors.selectRequestCount(state, request) > count;
  const hasNewerAnswer = (state: RootState) =>
    hasNewer(state) && requestSelectors.selectRequestIsSuccess(state, request);
  for (;;) {
    const time = performance.now();
    let answer: Answer | undefined;
    let isOutdated = false;
    function* hear() {
      answer = { results: yield* step(), time };
    }
    function* returnOfFeed() {
      const gaps = countGaps();
      // Where the feed is lost again and again, a first answer is better than none.
      while (count === 1 || countGaps() === gaps) yield* take(requestActions.onSetDirtyRequests);
      isOutdated = true;
    }
    yield* race(hear(), returnOfFeed(), waitFor(hasNewerAnswer), leaveWorkspace());
    if (!isOutdated || (yield* select(hasNewer))) return answer ?? ABANDONED;
  }
}

/**
 * A switch first sends the edits of the old workspace, and then clears its data. What is asked between the
 * two has to end as well. A switch that clears nothing ends nothing: its first questions are already asked.
 */
function* leaveWorkspace(): Workflow {
  for (;;) {
    const step = yield* take(appActions.onReloadModels, appActions.onCleanModels);
    if (!is(appActions.onReloadModels, step) || step.payload.clearModels) return;
  }
}

function* repeatFetch(...[requestType, objectId, step]: Parameters<typeof trackFetch>) {
  const request = { requestType, objectId };
  const hasFailed = (state: RootState) =>
    requestSelectors.selectRequestIsFailure(state, request) &&
    !requestSelectors.selectRequestIsRefused(state, request);
  let pause = FIRST_PAUSE;
  let isDone = false;
  // Somebody else may have asked meanwhile, or forgotten it all.
  while (!isDone && (yield* select(hasFailed))) {
    yield* race(delay(pause), wakeUp());
    pause = Math.min(2 * pause, LONGEST_PAUSE);
    if (yield* select(hasFailed))
      isDone = yield* trackFetch(requestType, objectId, step, { isQuiet: true });
  }
  return isDone;
}
