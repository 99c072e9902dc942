import { buffers, eventChannel } from "redux-saga";
import { AppEventType } from "@/client/appEnums";
import { getSessionId } from "@/client/getSessionId";
import { reportError } from "@/client/reportError";
import {
  ActivityFeed,
  AppEventEmitter,
  localStorage,
  SignOut,
  UserTracker,
  VendaroClient,
} from "@/client/serviceContainer";
import { isRefusal } from "@/client/serviceErrors";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { guestsActions } from "@/models/accounts/guests/actions";
import { usersActions } from "@/models/accounts/users/actions";
import { tagsActions } from "@/models/cards/tags/actions";
import { entityActions } from "@/models/live/feed/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { onWakeUp } from "@/platform/wakeUps";
import { popUpAlertsActions } from "@/store/alerts/actions";
import { connectionAlert } from "@/store/alerts/requestAlerts";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { batchActions } from "@/store/batchActions";
import { sendWaitingEdits } from "@/store/edits/edit";
import {
  call,
  cps,
  delay,
  fork,
  put,
  race,
  select,
  take,
  takeEvery,
  takeFrom,
  takeLatest,
  waitFor,
  type Workflow,
} from "@/store/effects";
import { paginationActions } from "@/store/pagination/actions";
import { entity, type Entity } from "@/store/records";
import { requestActions } from "@/store/requests/actions";
import { createActionResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { onFetchUserInitialData } from "./initialData";
import { selectInitialDataStatus } from "./selectors";

const { restApiClient, userContext } = VendaroClient;

/** How long the domains wait for the live feed at most; it may not come at all. */
const FEED_PATIENCE = 1000;

const UNSUPPORTED_BROWSER_KEY = "doUserWantToUseNotSupportedBrowser";

/** Starts and restarts what the app needs: the person, the workspace to open, the live services. */
export function* appWorkflows(): Workflow {
  yield* takeLatest(appActions.onInit, ({ payload }) => onInit(payload));
  yield* takeLatest(appActions.onInitModels, onInitModels);
  yield* takeEvery(appActions.onSetDoUserWantToUseNotSupportedBrowser, rememberBrowserChoice);
  // Of two switches in a row, the second says where the person wants to be.
  yield* takeLatest(appActions.onReloadModels, onReloadModels);
  yield* fork(retryFailedStart);
  yield* fork(refreshAfterLoss);
}

/** Also runs as a part of signing in, once the service has let the person in. */
export function* onInit({ initCoreOnly = false } = {}): Workflow {
  try {
    if (yield* fetchCurrentUser()) {
      // Whoever signs out meanwhile must not find the workspace open again.
      yield* race(take(onSignOutSuccess), startForPerson(initCoreOnly));
    } else {
      if (!isPersonUnknown) yield* put(usersActions.setCurrentUserId());
      yield* reportInitResult();
    }
  } catch (error) {
    reportError(error);
    yield* reportInitResult(false);
  }
}

function* startForPerson(initCoreOnly: boolean): Workflow {
  // Before anything is fetched: what others change after that must not be missed.
  if (!initCoreOnly) yield* put(entityActions.onInitActivityFeed());
  yield* onFetchUserInitialData();
  yield* reportInitResult();
  if (!initCoreOnly) yield* startUserServices();
}

/** Whether the last start could not learn who is signed in, if anybody is. */
let isPersonUnknown = false;

/** Gives false where nobody is signed in, as far as the phone can know. */
function* fetchCurrentUser(): Workflow<boolean> {
  try {
    // Until the service has heard of the last sign-out, it would still name whoever left.
    if (!(yield* call(SignOut.settle))) return false;
    const person = entity(yield* cps(restApiClient.getCurrentUser));
    if (!person) throw new Error("The service did not say who is signed in");
    isPersonUnknown = false;
    yield* storeCurrentUser(person);
    return true;
  } catch (error) {
    const wasPersonUnknown = isPersonUnknown;
    isPersonUnknown = !isRefusal(error, 401);
    if (isPersonUnknown && !wasPersonUnknown) {
      reportError(error);
      yield* put(popUpAlertsActions.onAddAlert(connectionAlert, "ConnectionError", false));
    }
    return false;
  }
}

function* storeCurrentUser(person: Entity): Workflow {
  try {
    userContext.setUserId(person.id);
    yield* put(
      batchActions([
        usersActions.onCreateUser(person),
        usersActions.setCurrentUserId(person.id),
        usersActions.onSetIsUserOnline(person.id, true),
      ]),
    );
    UserTracker.setSessionId(yield* cps(getSessionId));
    UserTracker.track(UserTrackerEvent.memberOnboard);
  } catch (error) {
    reportError(error);
  }
}

const reportInitResult = (isOk = true) =>
  put(
    isOk
      ? appActions.onInitSuccess(createActionResult({ isOk, code: "onInitSuccess" }))
      : appActions.onInitFailure(createActionResult({ isOk, code: "onInitFailure" })),
  );

function* startUserServices(): Workflow {
  yield* recallBrowserChoice();
  yield* put(notificationsActions.onUnmutePushNotifications());
  yield* reportInitResult();
  yield* race(call(ActivityFeed.welcomed), delay(FEED_PATIENCE));
  yield* onInitModels();
}

/** Starts the domains of the current workspace, if there is one. */
export function* onInitModels(): Workflow {
  if (!(yield* select(organizationsSelectors.selectCurrentOrganizationId))) return;
  try {
    yield* put(organizationsActions.onInit());
    yield* put(guestsActions.onInit());
    yield* put(tagsActions.onInit());
    yield* put(notificationsActions.onInit());
    yield* put(extensionsActions.onInit());
  } catch (error) {
    reportError(error);
  }
}

/** After a switch to another workspace. */
function* onReloadModels({
  payload: { showLoader, clearModels },
}: ReturnType<typeof appActions.onReloadModels>): Workflow {
  try {
    if (showLoader) yield* put(appActions.onSetAppHasLoaded(false));
    if (clearModels) {
      // Whoever comes right back must not find what was there before their edits.
      yield* sendWaitingEdits();
      yield* put(appActions.onCleanModels());
      yield* onFetchUserInitialData();
    }
    yield* onInitModels();
  } catch (error) {
    reportError(error);
  }
  yield* put(appActions.onSetAppHasLoaded(true));
}

/** How long after its failure a start is taken up again; longer each time. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/** Takes up a failed start again when the network, feed or person is back, and every so often. */
function* retryFailedStart(): Workflow {
  const wakeUps = listenForWakeUps();
  let pause = FIRST_PAUSE;
  try {
    while (true) {
      yield* race(takeFrom(wakeUps), pauseAfterFailure(pause));
      // A sign-in under way starts the app itself.
      if (isPersonUnknown) yield* race(waitFor(currentUserSelectors.selectIsLoggingIn), onInit());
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
  return isPersonUnknown || (yield* select(selectLacksInitialData));
}

function* pauseAfterFailure(pause: number): Workflow {
  while (!(yield* hasStartFailed())) {
    yield* race(take(requestActions.onSetRequestStatus), take(appActions.onInitSuccess));
  }
  yield* delay(pause);
}

function* retryInitialData(): Workflow {
  if (!(yield* select(selectLacksInitialData))) return;
  if (!(yield* onFetchUserInitialData({ isRepeated: true }))) return;
  if (!(yield* select(organizationsSelectors.selectCurrentOrganizationId))) return;
  // What the open screens asked for has failed as well.
  AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
}

/** While the service could not be reached, anything may have changed. The open screens then fetch again. */
function* refreshAfterLoss(): Workflow {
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

function* recallBrowserChoice(): Workflow {
  try {
    const stored = yield* cps(localStorage.getItem, UNSUPPORTED_BROWSER_KEY);
    const decision = Boolean(stored && JSON.parse(stored));
    yield* put(appActions.onSetDoUserWantToUseNotSupportedBrowser(decision));
  } catch (error) {
    reportError(error);
  }
}

function* rememberBrowserChoice({
  payload: { decision },
}: ReturnType<typeof appActions.onSetDoUserWantToUseNotSupportedBrowser>): Workflow {
  yield* cps(localStorage.setItem, UNSUPPORTED_BROWSER_KEY, JSON.stringify(decision));
}
