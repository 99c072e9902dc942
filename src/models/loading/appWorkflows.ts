import { AppEventType } from "../../client/appEnums";
import { getSessionId } from "../../client/getSessionId";
import { reportError } from "../../client/reportError";
import {
  AppEventEmitter,
  localStorage,
  UserTracker,
  VendaroClient,
} from "../../client/serviceContainer";
import { ServiceError } from "../../client/serviceErrors";
import { UserTrackerEvent } from "../../client/UserTrackerEvent";
import { onWakeUp } from "../../platform/wakeUps";
import { popUpAlertsActions } from "../../store/alerts/actions";
import { connectionAlert } from "../../store/alerts/requestAlerts";
import { appActions } from "../../store/app/actions";
import { batchActions } from "../../store/batchActions";
import {
  cps,
  fork,
  put,
  select,
  spawn,
  takeEvery,
  takeLatest,
  waitForEvent,
  type Workflow,
} from "../../store/effects";
import { entity, type Entity } from "../../store/records";
import { requestSelectors } from "../../store/requests/selectors";
import { createActionResult } from "../../store/results/createActionResult";
import { guestsActions } from "../accounts/guests/actions";
import { usersActions } from "../accounts/users/actions";
import { usersSelectors } from "../accounts/users/selectors";
import { entityActions } from "../live/feed/actions";
import { notificationsActions } from "../live/notifications/actions";
import { tagsActions } from "../views/tags/actions";
import { extensionsActions } from "../workspaces/extensions/actions";
import { organizationsActions } from "../workspaces/organizations/actions";
import { organizationsSelectors } from "../workspaces/organizations/selectors";
import { onFetchUserInitialData } from "./initialData";

const { clientErrorEmitter, restApiClient, userContext } = VendaroClient;

const UNSUPPORTED_BROWSER_KEY = "doUserWantToUseNotSupportedBrowser";

/** Starts and restarts what the app needs: the person, the workspace to open, the live services. */
export function* appWorkflows(): Workflow {
  linkClientEvents();
  yield* takeLatest(appActions.onInit, ({ payload }) => onInit(payload));
  yield* takeLatest(appActions.onInitModels, onInitModels);
  yield* takeEvery(appActions.onSetDoUserWantToUseNotSupportedBrowser, rememberBrowserChoice);
  yield* takeEvery(appActions.onReloadModels, onReloadModels);
  yield* fork(retryFailedStart);
}

/** The tracker learns who acts, and where. */
function linkClientEvents() {
  clientErrorEmitter.on("clientError", (error) => reportError(error));
  const emitter = userContext.getEventEmitter();
  emitter.on("user-changed", UserTracker.setUserId);
  emitter.on("organization-changed", UserTracker.setOrganizationId);
}

/** Whether the last start could not learn who is signed in. */
let isPersonUnknown = false;

/** Also runs as a part of signing in, once the service has let the person in. */
export function* onInit({ initCoreOnly = false } = {}): Workflow {
  try {
    const person = yield* fetchCurrentUser();
    if (!person) {
      yield* reportInitResult();
      return;
    }
    yield* onFetchUserInitialData();
    yield* reportInitResult();
    if (!initCoreOnly) yield* startUserServices();
  } catch (error) {
    reportError(error);
    yield* reportInitResult(false);
  }
}

function* fetchCurrentUser(): Workflow<Entity | undefined> {
  isPersonUnknown = false;
  try {
    const person = entity(yield* cps(restApiClient.getCurrentUser));
    if (person) yield* storeCurrentUser(person);
    return person;
  } catch (error) {
    const isSignedOut = error instanceof ServiceError && error.params.body.code === 401;
    if (!isSignedOut) {
      reportError(error);
      isPersonUnknown = true;
      yield* put(popUpAlertsActions.onAddAlert(connectionAlert, "ConnectionError", false));
    }
    return undefined;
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
  UserTracker.setSessionId(yield* cps(getSessionId));
  yield* put(entityActions.onInitActivityFeed());
  yield* put(notificationsActions.onUnmutePushNotifications());
  yield* reportInitResult();
  if (yield* select(organizationsSelectors.selectCurrentOrganizationId)) yield* spawn(onInitModels);
}

/** Starts the domains of the current workspace. */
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
      yield* put(appActions.onCleanModels());
      yield* onFetchUserInitialData();
    }
    yield* spawn(onInitModels);
  } catch (error) {
    reportError(error);
  }
  yield* put(appActions.onSetAppHasLoaded(true));
}

/** A start on a dead line is taken up again when the network, the feed or the person comes back. */
function* retryFailedStart(): Workflow {
  while (true) {
    yield* waitForEvent((retry) => {
      const stop = onWakeUp(retry);
      AppEventEmitter.on(AppEventType.APP_RECONNECTED, retry);
      return () => {
        stop();
        AppEventEmitter.off(AppEventType.APP_RECONNECTED, retry);
      };
    });
    const userId = yield* select(usersSelectors.selectCurrentUserId);
    if (!userId) {
      if (isPersonUnknown) yield* onInit();
      continue;
    }
    const hasFailed = yield* select(requestSelectors.selectRequestIsFailure, {
      requestType: "getUserInitialData" as const,
      objectId: userId,
    });
    if (hasFailed && (yield* onFetchUserInitialData())) yield* onInitModels();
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
  try {
    yield* cps(localStorage.setItem, UNSUPPORTED_BROWSER_KEY, JSON.stringify(decision));
  } catch (error) {
    reportError(error);
  }
}
