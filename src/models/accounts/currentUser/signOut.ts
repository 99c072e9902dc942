import { CURRENT_ORGANIZATION_KEY } from "@/client/localStorage";
import { reportError } from "@/client/reportError";
import {
  GoogleApiClient,
  localStorage,
  PushNotificationsClient,
  SignOut,
  VendaroClient,
} from "@/client/serviceContainer";
import { isRefusal } from "@/client/serviceErrors";
import { i18n } from "@/i18n/i18nSetup";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { entityActions } from "@/models/live/feed/actions";
import { onMutePushNotifications } from "@/models/notifications/pushWorkflows";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import { editsActions } from "@/store/edits/actions";
import { releaseWaitingEdits, sendWaitingEdits } from "@/store/edits/edit";
import { outbox } from "@/store/edits/outbox";
import { all, call, cps, delay, put, race, select, take, type Workflow } from "@/store/effects";
import { entity } from "@/store/records";
import { ResponseCode } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { reportFailure } from "./reportFailure";

const { restApiClient, userContext } = VendaroClient;

/** On a dead line, push messages end with the sign-in that the service forgets later. */
const PUSH_PATIENCE = 5000;

const WAIT_ALERT = "logging-out";

/** Signs the person out, whether the service can be reached or not. */
export function* onSignOut({
  deauthenticateGapi = true,
}: { readonly deauthenticateGapi?: boolean } = {}): Workflow {
  try {
    yield* race(
      all([race(onMutePushNotifications(), delay(PUSH_PATIENCE)), sendWaitingEdits()]),
      tellOfWait(),
    );
    outbox.discard();
    yield* call(SignOut.begin);
  } catch (error) {
    reportError(error);
  }
  yield* put(popUpAlertsActions.onRemoveAlert(WAIT_ALERT));
  yield* put(currentUserActions.onSignOutSuccess(successResult("signout success")));
  yield* put(currentUserActions.onAuthenticationDelete());
  if (deauthenticateGapi) GoogleApiClient.signOut().catch(() => {});
}

/** Without a network, nothing else would show for seconds that the press was heard. */
function* tellOfWait(): Workflow {
  yield* delay(500);
  const alert = alertOf(HumanMessageKind.information, i18n.t("Logging out..."));
  yield* put(popUpAlertsActions.onAddAlert(alert, WAIT_ALERT));
  yield* take(onSignOutSuccess);
}

/** A session also ends elsewhere, by a new password. The person only has to sign in again. */
export function* watchSession(): Workflow {
  while (true) {
    yield* take(editsActions.onUnknownPerson);
    if (!(yield* select(usersSelectors.selectCurrentUserId))) continue;
    let hasEnded = false;
    function* ask() {
      hasEnded = yield* hasSessionEnded();
    }
    yield* race(ask(), take(onSignOutSuccess));
    if (!hasEnded) continue;
    outbox.shut(); // else what still waits might go out in somebody else's name
    yield* releaseWaitingEdits();
    outbox.close();
    yield* put(currentUserActions.onSignOutSuccess(successResult("signout success")));
    yield* put(currentUserActions.onAuthenticationDelete());
  }
}

/** A single call may also be refused for a reason of its own. */
function* hasSessionEnded(): Workflow<boolean> {
  try {
    const person = entity(yield* cps(restApiClient.getCurrentUser));
    // The pages of a browser share their sign-in.
    if (person && person.id !== (yield* select(usersSelectors.selectCurrentUserId))) return true;
    outbox.trustSender();
    return false;
  } catch (error) {
    return isRefusal(error, ResponseCode.UNAUTHORIZED);
  }
}

/** Deletes the person's account. */
export function* onDeleteAccount(): Workflow {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  yield* trackRequest("deleteCurrentUser", userId, function* () {
    yield* cps(restApiClient.deleteCurrentUser);
    // Nothing of this person may stay for the next one.
    yield* put(currentUserActions.onSignOutSuccess(successResult("signout success")));
    yield* onAuthenticationDelete();
  });
}

/** Forgets who was signed in, and where. */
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
    yield* reportFailure(
      currentUserActions.onAuthenticationDeleteFailure,
      "authdel failure",
      error,
    );
  }
}
