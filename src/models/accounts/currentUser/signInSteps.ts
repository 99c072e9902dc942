import type { CallbackMethod } from "@/client/Callback";
import { reportError } from "@/client/reportError";
import { localStorage, SignOut, UserTracker } from "@/client/serviceContainer";
import { ClientError, FetchError } from "@/client/serviceErrors";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { usersActions } from "@/models/accounts/users/actions";
import { onInit } from "@/models/loading/startWorkflows";
import { onSignOutSuccess } from "@/store/app/actions";
import { queueDebouncedEdits } from "@/store/edits/edit";
import { outbox } from "@/store/edits/outbox";
import { call, cps, put, select, type Workflow } from "@/store/effects";
import { currentUserSelectors } from "./selectors";

// These steps are shared by all ways to sign in and sign up.

export const SIGN_IN_RESULT_CODE = "client.restApiClient.userAuthenticateWithCookie";

/** Signs the user in, and starts the app for this user. Returns the service's response. */
export function* signInAndStartApp<Args extends unknown[]>(
  authenticate: CallbackMethod<Args, unknown>,
  ...args: Args
): Workflow<unknown> {
  // Complete the previous sign-out first, because a late sign-out would end the new session.
  if (!(yield* call(SignOut.completePending)))
    throw new FetchError("The last sign-out is not over");
  // Collect edits made without a session, so that they are discarded below. They come from screens
  // restored at the app's start, and from text fields that saved their text after the sign-out.
  yield* queueDebouncedEdits();
  if (!outbox.isEmpty) {
    // Reset the store, because otherwise the next user would keep seeing these edits.
    yield* put(onSignOutSuccess());
    // The reset has set the user id to null ("not checked yet"). Set undefined ("signed out").
    yield* put(usersActions.setCurrentUserId());
  }
  outbox.clear();
  try {
    const response = yield* cps(authenticate, ...args);
    yield* call(SignOut.clearPending);
    yield* onInit();
    if (yield* select(currentUserSelectors.isAuthenticated)) return response;
    throw new Error("The service let somebody in, but did not say whom");
  } catch (error) {
    // The service may have created a session before the error. End this session. Otherwise, the
    // next start would open the account, although the form has reported a failure.
    if (!(error instanceof ClientError)) yield* call(SignOut.start);
    throw error;
  }
}

/** Returns the time zone of the device in the service's format, such as "europe/warsaw". */
export const getTimeZoneName = () => Intl.DateTimeFormat().resolvedOptions().timeZone.toLowerCase();

interface SignUpDetails {
  readonly from: "self" | "invitation";
  readonly phone?: string | undefined;
  readonly provider?: "apple";
}

/**
 * Sends a usage event for a new account. Does not throw errors, because the account already exists.
 */
export function* trackSignUp(details: SignUpDetails): Workflow {
  try {
    const { referrer, ...source } = yield* takeReferralSource();
    UserTracker.track(UserTrackerEvent.memberSignedUp, {
      ...source,
      referrer: referrer || (details.from === "invitation" ? details.from : null),
      ...details,
    });
  } catch (error) {
    reportError(error);
  }
}

/** Returns how the user found the product. Deletes this information, to count it only once. */
function* takeReferralSource() {
  const utm_source = yield* cps(localStorage.getItem, "__utm_source");
  const referrer = yield* cps(localStorage.getItem, "__referrer");
  yield* cps(localStorage.removeItem, "__utm_source");
  yield* cps(localStorage.removeItem, "__referrer");
  // Only the web client stores the referrer of an earlier visit.
  return { utm_source, referrer, last_referrer: null };
}
