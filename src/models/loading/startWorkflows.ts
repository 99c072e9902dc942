import { AppEventType } from "@/client/appEnums";
import { getSessionId } from "@/client/getSessionId";
import { reportError } from "@/client/reportError";
import {
  ActivityFeed,
  AppEventEmitter,
  SignOut,
  UserTracker,
  VendaroClient,
} from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { onAuthenticationDelete } from "@/models/accounts/currentUser/signOut";
import { guestsActions } from "@/models/accounts/guests/actions";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { tagsActions } from "@/models/cards/tags/actions";
import { resendWrite } from "@/models/cards/tasks/changeDescription";
import { entityActions } from "@/models/live/feed/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { readStoredWorkspaceId } from "@/models/workspaces/organizations/storedWorkspaceId";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { isAppInBackground } from "@/platform/appState";
import { notifyOtherPagesOfSignIn } from "@/platform/otherPages";
import { popUpAlertsActions } from "@/store/alerts/actions";
import { connectionAlert } from "@/store/alerts/requestAlerts";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { batchActions } from "@/store/batchActions";
import { editsActions } from "@/store/edits/actions";
import { handleFeedRestored } from "@/store/edits/recentChanges";
import { outbox } from "@/store/edits/outbox";
import { readUnsentWrites } from "@/store/edits/unsentWrites";
import { call, cps, delay, put, race, select, spawn, take, type Workflow } from "@/store/effects";
import { parseEntities, entity, asObject, type Entity } from "@/store/records";
import { ResponseCode } from "@/store/requests/requestEnums";
import { createActionResult } from "@/store/results/createActionResult";
import { loadBrowserChoice } from "./browserChoice";
import { onFetchUserInitialData } from "./initialData";

const { restApiClient, userContext } = VendaroClient;

/** Maximum time in milliseconds to wait for the live feed before the domains fetch their data. */
const FEED_TIMEOUT_MS = 1000;

/** Maximum time in milliseconds that unsent writes wait for the live feed. */
const OUTBOX_FEED_TIMEOUT_MS = 10_000;

/** Starts the app for the signed-in user. Runs when the app is opened, and after each sign-in. */
export function* onInit({ initCoreOnly = false } = {}): Workflow {
  try {
    if (yield* fetchCurrentUser()) {
      // Stop if the user signs out meanwhile. Otherwise, the workspace would open again.
      yield* race(take(onSignOutSuccess), startAppForUser(initCoreOnly));
    } else {
      // The session may have been ended from another device. Delete it here to stop push messages.
      if (!hasUserFetchFailed) yield* onAuthenticationDelete();
      yield* reportInitResult();
      // Delete edits that were made on a restored screen. Otherwise, the next user would see them.
      if (!hasUserFetchFailed && !outbox.isEmpty) {
        outbox.reportLoss();
        yield* put(onSignOutSuccess());
      }
    }
  } catch (error) {
    reportError(error);
    yield* reportInitResult(false);
  }
}

function* startAppForUser(initCoreOnly: boolean): Workflow {
  // Open the feed before fetching data, so that no change in between is missed.
  if (!initCoreOnly) yield* put(entityActions.onInitActivityFeed());
  yield* spawn(openOutbox);
  yield* spawn(fetchUserNames);
  yield* onFetchUserInitialData();
  yield* reportInitResult();
  if (!initCoreOnly) yield* startUserServices();
}

/** Starts to send queued writes, unless the user signs out first. */
function* openOutbox(): Workflow {
  yield* race(take(onSignOutSuccess), sendUnsentWrites());
}

/** Sends writes left from the last run. The feed reports their changes, so wait for it first. */
function* sendUnsentWrites(): Workflow {
  const userId = (yield* select(usersSelectors.selectCurrentUserId)) ?? "";
  const kept = yield* call(readUnsentWrites, userId, outbox.onDiscardedWrite);
  if (outbox.loadStoredWrites(userId, kept, resendWrite)) {
    // Don't wait if the user is already signing out or leaving the app.
    yield* race(
      call(ActivityFeed.waitForWelcome),
      take(editsActions.onSendDebounced),
      delay(OUTBOX_FEED_TIMEOUT_MS),
    );
  }
  outbox.open();
}

/**
 * Fetches the names of users before the rest of the workspace. A restored chat is already visible,
 * and would otherwise show messages without names.
 */
function* fetchUserNames(): Workflow {
  try {
    const organizationId = yield* call(readStoredWorkspaceId);
    if (organizationId) yield* race(take(onSignOutSuccess), fetchOrganizationUsers(organizationId));
  } catch {
    // The names are fetched again with the rest of the workspace.
  }
}

function* fetchOrganizationUsers(organizationId: string): Workflow {
  const response = yield* cps(restApiClient.getOrganizationPeople, organizationId);
  const people = parseEntities(asObject(response).organizationPeople);
  yield* put(usersActions.onBatchUsersData(people));
}

/** Whether the last start failed to find out which user is signed in. */
let hasUserFetchFailed = false;
export const hasCurrentUserFetchFailed = () => hasUserFetchFailed;

/** Returns false if no user is signed in, or if the request fails. */
function* fetchCurrentUser(): Workflow<boolean> {
  try {
    // Complete the last sign-out first. Otherwise, the service would return the previous user.
    if (!(yield* call(SignOut.completePending))) return false;
    const person = entity(yield* cps(restApiClient.getCurrentUser));
    if (!person) throw new Error("The response does not contain the current user");
    hasUserFetchFailed = false;
    yield* storeCurrentUser(person);
    return true;
  } catch (error) {
    const hadFetchFailed = hasUserFetchFailed;
    const isRefused = hasErrorCode(error, ResponseCode.UNAUTHORIZED);
    // On iOS, a push notification may start the app in the background. If a restarting service then
    // refuses the request, keep the user's push notifications, and check the session again later.
    hasUserFetchFailed = !isRefused || isAppInBackground();
    if (!isRefused && !hadFetchFailed) {
      reportError(error);
      yield* put(popUpAlertsActions.onAddAlert(connectionAlert, "ConnectionError", false));
    }
    return false;
  }
}

function* storeCurrentUser(person: Entity): Workflow {
  try {
    userContext.setUserId(person.id);
    notifyOtherPagesOfSignIn();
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
  yield* loadBrowserChoice();
  yield* put(notificationsActions.onUnmutePushNotifications());
  yield* reportInitResult();
  if (!(yield* waitForFeed())) yield* spawn(refreshAfterLateFeed);
  yield* onInitModels();
}

function* waitForFeed(): Workflow<boolean> {
  let isInTime = false;
  function* waitUntilWelcomed() {
    yield* call(ActivityFeed.waitForWelcome);
    isInTime = true;
  }
  yield* race(waitUntilWelcomed(), delay(FEED_TIMEOUT_MS));
  return isInTime;
}

/**
 * Fetches all data again when the feed connects late. The open screens have already fetched their
 * data, and lack the changes that were made before the connection.
 */
function* refreshAfterLateFeed(): Workflow {
  function* refresh() {
    // If this returns true, the feed itself reports the reconnection.
    if (yield* call(ActivityFeed.waitForWelcome)) return;
    handleFeedRestored();
    AppEventEmitter.emit(AppEventType.APP_RECONNECTED);
  }
  yield* race(refresh(), take(onSignOutSuccess));
}

/** Lets the domains fetch the data of the current workspace, if there is one. */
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
