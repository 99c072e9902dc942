import { reportError } from "@/client/reportError";
import { hasErrorCode } from "@/client/serviceErrors";
import { isActionOf, type AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { batchActions } from "@/store/batchActions";
import { editsActions } from "@/store/edits/actions";
import { getFeedLossCount, getChangesToReapply } from "@/store/edits/recentChanges";
import {
  delay,
  put,
  race,
  select,
  take,
  waitFor,
  waitForRetryTime,
  type Workflow,
} from "@/store/effects";
import type { RootState } from "@/store/rootState";
import { requestActions, type StatusDetails } from "./actions";
import { RequestStatus, ResponseCode } from "./requestEnums";
import type { RequestObjectId } from "./requestId";
import type { RequestType } from "./requestType";
import { requestSelectors, type RequestProps } from "./selectors";

interface TrackOptions {
  /** Details such as the card's id. They are stored with the status and added to crash reports. */
  readonly data?: Readonly<Record<string, unknown>>;
  /** Whether to show the success alert. Does not affect failure alerts. */
  readonly showAlert?: boolean;
  /** Returns whether an error is expected. Expected errors don't lead to crash reports. */
  readonly isExpected?: (error: unknown) => boolean;
  /** Whether to record a failure without its error, so that no alert is shown. */
  readonly isFailureSilent?: boolean;
  /**
   * If true, a failure shows no alert and sends no crash report. Use it for retries, for requests
   * that the user did not start, and for results that the user would not miss.
   */
  readonly isQuiet?: boolean;
  /** Creates the action to dispatch after a failure. */
  readonly onFailure?: (error: unknown) => AnyAction;
}

/**
 * A step of `trackRequest` returns this after it has shown a "no permission" alert. No request was
 * sent, so neither success nor failure is stored, and the status stays "LOADING".
 */
export const NOT_ALLOWED = "notAllowed";

/** A step of `trackRequest` returns this to fail without an alert. */
export const ABANDONED = "abandoned";

/**
 * A step returns this if its outcome must not be stored, because there is a newer request for the
 * same data, or because the user has left the workspace.
 */
const SUPERSEDED = "superseded";

type SpecialOutcome = typeof NOT_ALLOWED | typeof ABANDONED | typeof SUPERSEDED;
type StepResult = readonly AnyAction[] | SpecialOutcome | void;

/**
 * Runs a step that calls the service, and stores the status of the request: "LOADING" first, then
 * "SUCCESS", or "FAILURE" if the step throws. An error leads to an alert and a crash report, and is
 * not rethrown. Actions that the step returns are dispatched together with "SUCCESS".
 */
export function* trackRequest(
  requestType: RequestType,
  objectId: RequestObjectId,
  step: () => Workflow<StepResult>,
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
    if (results === NOT_ALLOWED || results === SUPERSEDED) return false;
    if (results === ABANDONED) {
      yield* put(record(RequestStatus.FAILURE));
      return false;
    }
    const success = record(RequestStatus.SUCCESS, showAlert === undefined ? {} : { showAlert });
    yield* put(results ? batchActions([...results, success]) : success);
    return true;
  } catch (error) {
    if (!isQuiet && !isExpected?.(error)) reportError(error, data);
    if (hasErrorCode(error, ResponseCode.UNAUTHORIZED)) yield* put(editsActions.onCheckSession());
    const details = { error, ...(isQuiet && { showAlert: false }) };
    yield* put(record(RequestStatus.FAILURE, isFailureSilent ? {} : details));
    if (onFailure) yield* put(onFailure(error));
    return false;
  }
}

interface FetchOptions extends TrackOptions {
  /** Whether to retry the request until it succeeds or the service refuses it. */
  readonly isVital?: boolean;
}

const FIRST_RETRY_DELAY_MS = 2000;
const MAX_RETRY_DELAY_MS = 60_000;

/**
 * Like `trackRequest`, for a step that only fetches data. The response may lack changes that
 * arrived after the request was sent. So these changes are applied again after the response.
 */
export function* trackFetch(
  requestType: RequestType,
  objectId: RequestObjectId,
  step: FetchStep,
  { isVital = false, ...options }: FetchOptions = {},
): Workflow<boolean> {
  const request = { requestType, objectId };
  let result: FetchResult | typeof ABANDONED | undefined;
  let isSuperseded = false;
  function* fetch(): Workflow<StepResult> {
    const count = yield* select(requestSelectors.selectRequestCount, request);
    result = yield* fetchUntilUpToDate(request, count, step);
    // If the user left the workspace, don't store the failure. The next workspace would show it.
    const hasLeftWorkspace = !(yield* select(requestSelectors.selectRequestStatus, request));
    if (result === ABANDONED && hasLeftWorkspace) return SUPERSEDED;
    isSuperseded = (yield* select(requestSelectors.selectRequestCount, request)) > count;
    const results = result === ABANDONED ? ABANDONED : result.results;
    if (!isSuperseded) return results;
    if (results && results !== ABANDONED) yield* put(batchActions(results));
    return SUPERSEDED;
  }
  const isRecorded = yield* trackRequest(requestType, objectId, fetch, options);
  if (result === ABANDONED) return false;
  const isDone = isRecorded || isSuperseded;
  if (isDone && result) for (const change of getChangesToReapply(result.time)) yield* put(change);
  return isDone || !isVital ? isDone : yield* retryFetch(requestType, objectId, step);
}

type FetchStep = () => Workflow<readonly AnyAction[] | void>;

interface FetchResult {
  readonly results: readonly AnyAction[] | void;
  /** Time when the request was sent, for `getChangesToReapply`. */
  readonly time: number;
}

/**
 * Runs the step. Repeats it if the feed was disconnected meanwhile, to fetch missed updates. Gives
 * up if a newer request for the same data succeeds first, or if the user leaves the workspace.
 */
function* fetchUntilUpToDate(
  request: RequestProps,
  count: number,
  step: FetchStep,
): Workflow<FetchResult | typeof ABANDONED> {
  const hasNewerRequest = (state: RootState) =>
    requestSelectors.selectRequestCount(state, request) > count;
  const hasNewerResponse = (state: RootState) =>
    hasNewerRequest(state) && requestSelectors.selectRequestIsSuccess(state, request);
  for (;;) {
    const time = performance.now();
    let result: FetchResult | undefined;
    let isOutdated = false;
    function* run() {
      result = { results: yield* step(), time };
    }
    function* waitForFeedReturn() {
      const feedLosses = getFeedLossCount();
      // Accept the very first response even if it is outdated. The views have nothing else to show.
      while (count === 1 || getFeedLossCount() === feedLosses)
        yield* take(requestActions.onSetDirtyRequests);
      isOutdated = true;
    }
    yield* race(run(), waitForFeedReturn(), waitFor(hasNewerResponse), waitUntilWorkspaceLeft());
    if (!isOutdated || (yield* select(hasNewerRequest))) return result ?? ABANDONED;
  }
}

/**
 * Waits until the user leaves the workspace. This begins with `onReloadModels`. After the remaining
 * edits are sent, `onCleanModels` clears the data. React to both, because a request may start
 * between them. Ignore a reload that keeps the data: earlier requests belong to the new workspace.
 */
function* waitUntilWorkspaceLeft(): Workflow {
  for (;;) {
    const step = yield* take(appActions.onReloadModels, appActions.onCleanModels);
    if (!isActionOf(appActions.onReloadModels, step) || step.payload.clearModels) return;
  }
}

function* retryFetch(...[requestType, objectId, step]: Parameters<typeof trackFetch>) {
  const request = { requestType, objectId };
  const hasFailed = (state: RootState) =>
    requestSelectors.selectRequestIsFailure(state, request) &&
    !requestSelectors.selectRequestIsRefused(state, request);
  let retryDelay = FIRST_RETRY_DELAY_MS;
  let isDone = false;
  // Stop if another workflow has received the data or is fetching it, if the service has refused
  // the request, or if the user has left the workspace.
  while (!isDone && (yield* select(hasFailed))) {
    const count = yield* select(requestSelectors.selectRequestCount, request);
    yield* race(delay(retryDelay), waitForRetryTime());
    retryDelay = Math.min(2 * retryDelay, MAX_RETRY_DELAY_MS);
    // Skip this retry if another workflow has repeated the request during the delay.
    const isRepeated = (yield* select(requestSelectors.selectRequestCount, request)) !== count;
    if (!isRepeated && (yield* select(hasFailed)))
      isDone = yield* trackFetch(requestType, objectId, step, { isQuiet: true });
  }
  return isDone;
}
