import { buffers, eventChannel } from "redux-saga";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { onWakeUp } from "@/platform/wakeUps";
import { appActions } from "@/store/app/actions";
import { delay, put, race, select, take, takeFrom, waitFor, type Workflow } from "@/store/effects";
import { paginationActions } from "@/store/pagination/actions";
import { requestActions } from "@/store/requests/actions";
import type { RootState } from "@/store/rootState";
import { onFetchUserInitialData } from "./initialData";
import { selectInitialDataStatus } from "./selectors";
import { isPersonUnknown, onInit } from "./startWorkflows";

/** How long after its failure a start is taken up again; longer each time. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/** Takes up a failed start again when the network, feed or person is back, and every so often. */
export function* retryFailedStart(): Workflow {
  const wakeUps = listenForWakeUps();
  let pause = FIRST_PAUSE;
  try {
    while (true) {
      yield* race(takeFrom(wakeUps), pauseAfterFailure(pause));
      // A sign-in under way starts the app itself.
      if (isPersonUnknown()) yield* race(waitFor(currentUserSelectors.selectIsLoggingIn), onInit());
      else yield* retryInitialData();
      pause = (yield* hasStartFailed()) ? Math.min(2 * pause, LONGEST_PAUSE) : FIRST_PAUSE;
    }
  } finally {
    wakeUps.close();
  }
}

/** One that comes during a retry waits for its end. */
const listenForWakeUps = () =>
  eventChannel<true>((emit) => {
    const wakeUp = () => emit(true);
    const stop = onWakeUp(wakeUp);
    AppEventEmitter.on(AppEventType.APP_RECONNECTED, wakeUp);
    return () => {
      stop();
      AppEventEmitter.off(AppEventType.APP_RECONNECTED, wakeUp);
    };
  }, buffers.sliding(1));

const selectLacksInitialData = (state: RootState) => selectInitialDataStatus(state) === "FAILURE";

function* hasStartFailed(): Workflow<boolean> {
  return isPersonUnknown() || (yield* select(selectLacksInitialData));
}

function* pauseAfterFailure(pause: number): Workflow {
  while (!(yield* hasStartFailed())) {
    yield* race(take(requestActions.onSetRequestStatus), take(appActions.onInitSuccess));
  }
  const successes = yield* select(countSuccesses);
  // The service is back once it answers anything, such as a person's second try to see a chat.
  yield* race(
    delay(pause),
    waitFor((state) => countSuccesses(state) > successes),
  );
}

const countSuccesses = (state: RootState) =>
  state.RequestModel.status.count((status) => status === "SUCCESS");

function* retryInitialData(): Workflow {
  if (!(yield* select(selectLacksInitialData))) return;
  if (!(yield* onFetchUserInitialData({ isRepeated: true }))) return;
  if (!(yield* select(organizationsSelectors.selectCurrentOrganizationId))) return;
  // What the open screens asked for has failed as well.
  AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
}

/** While the service could not be reached, anything may have changed. The open screens then fetch again. */
export function* refreshAfterLoss(): Workflow {
  const returns = eventChannel<true>((emit) => {
    const tell = () => emit(true);
    AppEventEmitter.on(AppEventType.APP_RECONNECTED, tell);
    return () => AppEventEmitter.off(AppEventType.APP_RECONNECTED, tell);
  });
  try {
    while (true) {
      yield* takeFrom(returns);
      yield* put(appActions.onInitModels());
      yield* put(paginationActions.onClearState());
      yield* put(requestActions.onSetDirtyRequests());
    }
  } finally {
    returns.close();
  }
}
