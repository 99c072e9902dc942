import { buffers, eventChannel } from "redux-saga";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { onRetrySignal } from "@/platform/retrySignal";
import { appActions } from "@/store/app/actions";
import { delay, put, race, select, take, takeFrom, waitFor, type Workflow } from "@/store/effects";
import { paginationActions } from "@/store/pagination/actions";
import { requestActions } from "@/store/requests/actions";
import type { RootState } from "@/store/rootState";
import { onFetchUserInitialData } from "./initialData";
import { selectInitialDataStatus } from "./selectors";
import { hasCurrentUserFetchFailed, onInit } from "./startWorkflows";

/** Delay in milliseconds before a failed start is retried. It doubles after each failure. */
const FIRST_RETRY_DELAY_MS = 2000;
const MAX_RETRY_DELAY_MS = 60_000;

/** Retries a failed start at intervals, after a reconnect, and when the user returns to the app. */
export function* retryFailedStart(): Workflow {
  const retrySignals = createRetryChannel();
  let pause = FIRST_RETRY_DELAY_MS;
  try {
    while (true) {
      yield* race(takeFrom(retrySignals), waitForRetryDelay(pause));
      // Stop if the user signs in meanwhile, because a sign-in starts the app itself.
      if (hasCurrentUserFetchFailed())
        yield* race(waitFor(currentUserSelectors.selectIsLoggingIn), onInit());
      else yield* retryInitialData();
      pause = (yield* hasStartFailed())
        ? Math.min(2 * pause, MAX_RETRY_DELAY_MS)
        : FIRST_RETRY_DELAY_MS;
    }
  } finally {
    retrySignals.close();
  }
}

/** Creates a channel of retry events. An event during a retry triggers another retry. */
const createRetryChannel = () =>
  eventChannel<true>((emit) => {
    const sendRetrySignal = () => emit(true);
    const stop = onRetrySignal(sendRetrySignal);
    AppEventEmitter.on(AppEventType.APP_RECONNECTED, sendRetrySignal);
    return () => {
      stop();
      AppEventEmitter.off(AppEventType.APP_RECONNECTED, sendRetrySignal);
    };
  }, buffers.sliding(1));

const selectHasInitialDataFailed = (state: RootState) =>
  selectInitialDataStatus(state) === "FAILURE";

function* hasStartFailed(): Workflow<boolean> {
  return hasCurrentUserFetchFailed() || (yield* select(selectHasInitialDataFailed));
}

function* waitForRetryDelay(pause: number): Workflow {
  while (!(yield* hasStartFailed())) {
    yield* race(take(requestActions.onSetRequestStatus), take(appActions.onInitSuccess));
  }
  const successes = yield* select(selectSuccessCount);
  // Don't wait any longer once another request succeeds: the service is available again.
  yield* race(
    delay(pause),
    waitFor((state) => selectSuccessCount(state) > successes),
  );
}

const selectSuccessCount = (state: RootState) =>
  state.RequestModel.status.count((status) => status === "SUCCESS");

function* retryInitialData(): Workflow {
  if (!(yield* select(selectHasInitialDataFailed))) return;
  if (!(yield* onFetchUserInitialData({ isRepeated: true }))) return;
  if (!(yield* select(organizationsSelectors.selectCurrentOrganizationId))) return;
  // Make the open screens fetch their data again, because their requests have failed.
  AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
}

/** Makes the app fetch all data again when the feed reconnects, because updates may be missing. */
export function* refreshAfterReconnect(): Workflow {
  const reconnects = eventChannel<true>((emit) => {
    const sendReconnect = () => emit(true);
    AppEventEmitter.on(AppEventType.APP_RECONNECTED, sendReconnect);
    return () => AppEventEmitter.off(AppEventType.APP_RECONNECTED, sendReconnect);
  });
  try {
    while (true) {
      yield* takeFrom(reconnects);
      yield* put(appActions.onInitModels());
      yield* put(paginationActions.onClearState());
      yield* put(requestActions.onSetDirtyRequests());
    }
  } finally {
    reconnects.close();
  }
}
