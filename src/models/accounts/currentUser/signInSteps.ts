import type { CallbackMethod } from "@/client/Callback";
import { reportError } from "@/client/reportError";
import { localStorage, SignOut, UserTracker } from "@/client/serviceContainer";
import { ClientError, FetchError } from "@/client/serviceErrors";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { usersActions } from "@/models/accounts/users/actions";
import { onInit } from "@/models/loading/startWorkflows";
import { onSignOutSuccess } from "@/store/app/actions";
import { releaseWaitingEdits } from "@/store/edits/edit";
import { outbox } from "@/store/edits/outbox";
import { call, cps, put, select, type Workflow } from "@/store/effects";
import { currentUserSelectors } from "./selectors";

// What signing in and up have in common, whoever vouches for the person.

export const SIGN_IN_CODE = "client.restApiClient.userAuthenticateWithCookie";

/** Has the service let somebody in, and starts the app for them. Gives the service's answer. */
export function* enter<Args extends unknown[]>(
  authenticate: CallbackMethod<Args, unknown>,
  ...args: Args
): Workflow<unknown> {
  // A sign-out that the service has not heard of yet would end the new session.
  if (!(yield* call(SignOut.settle))) throw new FetchError("The last sign-out is not over");
  // Saved screens may have written something before the phone knew that nobody was signed in, and fields save
  // their text as they go, also after a sign-out.
  yield* releaseWaitingEdits();
  if (!outbox.isEmpty) {
    // These writes never get a response, so their edits would stay visible. Reset the store and its workflows.
    yield* put(onSignOutSuccess());
    yield* put(usersActions.setCurrentUserId()); // the reset marks the user as not yet loaded
  }
  outbox.forget();
  try {
    const answer = yield* cps(authenticate, ...args);
    yield* call(SignOut.forget);
    yield* onInit();
    if (yield* select(currentUserSelectors.isAuthenticated)) return answer;
    throw new Error("The service let somebody in, but did not say whom");
  } catch (error) {
    // Else the next start would open an account that the form said it could not open.
    if (!(error instanceof ClientError)) yield* call(SignOut.begin);
    throw error;
  }
}

/** Where the phone is, as the service wants it: "europe/warsaw". */
export const getTimeZoneName = () => Intl.DateTimeFormat().resolvedOptions().timeZone.toLowerCase();

interface SignUpDetails {
  readonly from: "self" | "invitation";
  readonly phone?: string | undefined;
  readonly provider?: "apple";
}

/** Counts a new member. Whatever goes wrong here, the person has signed up. */
export function* trackSignUp(details: SignUpDetails): Workflow {
  try {
    const { referrer, ...source } = yield* takeSource();
    UserTracker.track(UserTrackerEvent.memberSignedUp, {
      ...source,
      referrer: referrer || (details.from === "invitation" ? details.from : null),
      ...details,
    });
  } catch (error) {
    reportError(error);
  }
}

/** What the device remembers of how the person came to us; it is needed only once. */
function* takeSource() {
  const utm_source = yield* cps(localStorage.getItem, "__utm_source");
  const referrer = yield* cps(localStorage.getItem, "__referrer");
  yield* cps(localStorage.removeItem, "__utm_source");
  yield* cps(localStorage.removeItem, "__referrer");
  // Only the web client learns of earlier visits.
  return { utm_source, referrer, last_referrer: null };
}
