import { CURRENT_ORGANIZATION_KEY } from "@/client/localStorage";
import { reportError } from "@/client/reportError";
import {
  GoogleApiClient,
  localStorage,
  PushNotificationsClient,
  SignOut,
  VendaroClient,
} from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { i18n } from "@/i18n/i18nSetup";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { entityActions } from "@/models/live/feed/actions";
import { onMutePushNotifications } from "@/models/notifications/pushWorkflows";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import { editsActions } from "@/store/edits/actions";
import { queueDebouncedEdits, sendDebouncedEdits } from "@/store/edits/edit";
import { outbox } from "@/store/edits/outbox";
import { unsavedFields } from "@/store/edits/unsavedFields";
import { all, call, cps, delay, put, race, select, take, type Workflow } from "@/store/effects";
import { entity } from "@/store/records";
import { ResponseCode } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { reportOperationFailure } from "./reportFailure";

const { restApiClient, userContext } = VendaroClient;

/**
 * Maximum time in milliseconds to wait until the service has turned off push messages. Without a
 * connection, they stop later, when the service ends the session.
 */
const PUSH_MUTE_TIMEOUT_MS = 5000;

const SIGN_OUT_ALERT_ID = "logging-out";

/** Signs the user out, even if the service can't be reached. */
export function* onSignOut({
  deauthenticateGapi = true,
}: { readonly deauthenticateGapi?: boolean } = {}): Workflow {
  try {
    yield* race(
      all([race(onMutePushNotifications(), delay(PUSH_MUTE_TIMEOUT_MS)), sendDebouncedEdits()]),
      showAlertIfSlow(),
    );
    yield* call(outbox.discard);
    yield* call(SignOut.start);
  } catch (error) {
    reportError(error);
  }
  yield* put(popUpAlertsActions.onRemoveAlert(SIGN_OUT_ALERT_ID));
  yield* put(currentUserActions.onSignOutSuccess(successResult("signout success")));
  yield* put(currentUserActions.onAuthenticationDelete());
  if (deauthenticateGapi) GoogleApiClient.signOut().catch(() => {});
}

/**
 * Shows an alert if signing out takes longer than half a second. Without a connection, it takes
 * several seconds, and the tap would seem to have no effect.
 */
function* showAlertIfSlow(): Workflow {
  yield* delay(500);
  const alert = createAlertContent(HumanMessageKind.information, i18n.t("Logging out..."));
  yield* put(popUpAlertsActions.onAddAlert(alert, SIGN_OUT_ALERT_ID));
  yield* take(onSignOutSuccess);
}

/**
 * Signs the user out when the service has ended the session, for example after the password was
 * changed on another device. Unsent writes stay on the device until the same user signs in again.
 */
export function* signOutWhenSessionEnds(): Workflow {
  while (true) {
    yield* take(editsActions.onCheckSession);
    if (!(yield* select(usersSelectors.selectCurrentUserId))) continue;
    let hasEnded = false;
    function* checkSession() {
      hasEnded = yield* checkHasSessionEnded();
    }
    yield* race(checkSession(), take(onSignOutSuccess));
    if (!hasEnded) continue;
    outbox.stop(); // otherwise, queued writes could be sent in the name of another user
    // Save the focused field now. When it unmounts, the outbox no longer knows whose text it is.
    for (const save of unsavedFields) save();
    yield* queueDebouncedEdits();
    outbox.endSession();
    yield* put(currentUserActions.onSignOutSuccess(successResult("signout success")));
    yield* put(currentUserActions.onAuthenticationDelete());
  }
}

/**
 * Asks the service whether the session has ended. A refused request alone does not prove it,
 * because the request may have been refused for another reason.
 */
function* checkHasSessionEnded(): Workflow<boolean> {
  try {
    const person = entity(yield* cps(restApiClient.getCurrentUser));
    // All tabs of a browser share one session. So another tab may have signed in another user.
    if (person && person.id !== (yield* select(usersSelectors.selectCurrentUserId))) return true;
    outbox.confirmSession();
    return false;
  } catch (error) {
    return hasErrorCode(error, ResponseCode.UNAUTHORIZED);
  }
}

export function* onDeleteAccount(): Workflow {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  yield* trackRequest("deleteCurrentUser", userId, function* () {
    yield* cps(restApiClient.deleteCurrentUser);
    // Clear the store, so that the next user sees no data of this user.
    yield* put(currentUserActions.onSignOutSuccess(successResult("signout success")));
    yield* onAuthenticationDelete();
  });
}

/** Clears the user and workspace after a session, and stops the live feed and push messages. */
export function* onAuthenticationDelete(): Workflow {
  try {
    yield* put(entityActions.onCloseActivityFeed());
    yield* put(usersActions.setCurrentUserId());
    yield* put(organizationsActions.onSetCurrentOrganizationId());
    yield* cps(localStorage.removeItem, CURRENT_ORGANIZATION_KEY);
    PushNotificationsClient.unregister().catch(reportError);
    userContext.setOrganizationId();
    userContext.setUserId();
    yield* put(popUpAlertsActions.onRemoveAlert("synchronization-error"));
    yield* put(currentUserActions.onAuthenticationDeleteSuccess(successResult("authdel success")));
  } catch (error) {
    yield* reportOperationFailure(
      currentUserActions.onAuthenticationDeleteFailure,
      "authdel failure",
      error,
    );
  }
}
