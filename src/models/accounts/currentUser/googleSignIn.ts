/*
 * Signs users in and up with a Google ID token, which comes from the action or, without one, from
 * the account picker. Picking ends with an account or with a failure action that has already been
 * dispatched, so both workflows simply stop when they get none. A sign-up registers the account,
 * signs in with the same token, and changes to a sign-in if the account already exists. The
 * opposite change is left to the screen, so the two workflows don't call each other in a loop.
 */
import type { GoogleUserProfile } from "@/client/GoogleApiClient";
import { reportError } from "@/client/reportError";
import { GoogleApiClient, VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { SignInErrorCode } from "@/client/SignInErrorCode";
import { notificationsActions } from "@/models/notifications/actions";
import { call, cps, put, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { ResponseCode } from "@/store/requests/requestEnums";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { reportOperationFailure } from "./reportFailure";
import {
  signInAndStartApp,
  getTimeZoneName,
  SIGN_IN_RESULT_CODE,
  trackSignUp,
} from "./signInSteps";

const { restApiClient } = VendaroClient;

interface GoogleAccount {
  /** Proves the user's identity to the service. */
  readonly idToken: string;
  readonly userProfile: Partial<GoogleUserProfile>;
}

export function* onSignInWithGoogleAccount({
  token,
}: {
  readonly token?: string | undefined;
}): Workflow {
  // An empty token counts as none and opens the picker. A given token comes without a profile.
  const account = token
    ? { idToken: token, userProfile: {} }
    : yield* pickGoogleAccount("gapi.signIn");
  if (!account) return;
  const { authenticateToOpenIdWithCookie } = restApiClient;
  const { onSignInWithGoogleAccountSuccess, onSignInWithGoogleAccountFailure } = currentUserActions;
  try {
    const response = yield* signInAndStartApp(authenticateToOpenIdWithCookie, account.idToken);
    yield* put(notificationsActions.onUnmutePushNotifications());
    yield* put(onSignInWithGoogleAccountSuccess(successResult("login ok", response)));
  } catch (error) {
    if (hasErrorCode(error, ResponseCode.FORBIDDEN)) {
      // Report a missing account as a success, so that the screen continues with a sign-up.
      const result = successResult(SignInErrorCode.ACCOUNT_DOES_NOT_EXIST, account);
      // This success action doesn't prove that a session exists, so handlers have to look at the
      // result's code. The account in the result carries the token for the sign-up.
      yield* put(onSignInWithGoogleAccountSuccess(result));
      return;
    }
    yield* reportOperationFailure(onSignInWithGoogleAccountFailure, SIGN_IN_RESULT_CODE, error);
  }
}

export function* onSignUpWithGoogleAccount({
  token,
  phone,
}: {
  readonly token?: string | undefined;
  readonly phone?: string | undefined;
}): Workflow {
  const idToken = token || (yield* pickGoogleAccount("gapi.signUp"))?.idToken;
  if (!idToken) return;
  const code = "client.restApiClient.onSignUpWithGoogleAccount";
  const { registerWithOpenId, authenticateToOpenIdWithCookie } = restApiClient;
  try {
    yield* cps(registerWithOpenId, generateUuid(), idToken, getTimeZoneName());
    const response = yield* signInAndStartApp(authenticateToOpenIdWithCookie, idToken);
    yield* put(currentUserActions.onSignUpWithGoogleAccountSuccess(successResult(code, response)));
    yield* trackSignUp({ from: "self", phone });
  } catch (error) {
    if (hasErrorCode(error, ResponseCode.CONFLICT)) {
      reportError(error);
      // Pass the token on, so that the picker doesn't open a second time.
      yield* put(currentUserActions.onSignInWithGoogleAccount(idToken));
      return;
    }
    yield* reportOperationFailure(currentUserActions.onSignUpWithGoogleAccountFailure, code, error);
  }
}

/** Errors that are neither shown nor reported, because the user caused them. */
const expectedErrorCodes: readonly unknown[] = [
  SignInErrorCode.SIGN_IN_CANCELLED,
  SignInErrorCode.IN_PROGRESS,
  SignInErrorCode.POP_UP_CLOSED_BY_USER_ERROR,
  SignInErrorCode.ACCESS_DENIED_ERROR,
];

/** Lets the user pick a Google account. After an error, dispatches the failure action. */
function* pickGoogleAccount(
  code: "gapi.signIn" | "gapi.signUp",
): Workflow<GoogleAccount | undefined> {
  try {
    yield* call(GoogleApiClient.initIfNotInitialized);
    const userProfile = yield* call(GoogleApiClient.signIn);
    const { idToken } = userProfile;
    // This error goes to the `catch` block below, where it counts as unexpected and is reported.
    if (!idToken) throw new Error("Google gave no token for the account");
    return { idToken, userProfile };
  } catch (error) {
    // `Object` turns null or undefined into an empty object, so that reading `error` doesn't throw
    // for them.
    const isExpected = expectedErrorCodes.includes((Object(error) as { error?: unknown }).error);
    // Example: a pop-up that the user closes during a sign-up gives "gapi.signUpSafeError", and an
    // unexpected error gives "gapi.signUp".
    const result = createActionResult({ code: isExpected ? `${code}SafeError` : code, error });
    // A sign-up also announces a failed pick with the sign-in's failure action, and the code in
    // the result tells the two apart.
    yield* put(currentUserActions.onSignInWithGoogleAccountFailure(result));
    if (!isExpected) reportError(error);
    return undefined;
  }
}
