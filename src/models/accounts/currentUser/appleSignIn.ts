/*
 * Signs users in and up with an Apple token, and moves between the two when the service's answer
 * shows that the other one is needed. A forbidden sign-in continues as a sign-up, and a sign-up
 * that conflicts with an existing account continues as a sign-in. Each workflow hands over by
 * dispatching the other's action, and a module-level flag is the state they share. Once an account
 * is known to exist, the stored name is deleted.
 */
import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { notificationsActions } from "@/models/notifications/actions";
import { call, cps, put, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { ResponseCode } from "@/store/requests/requestEnums";
import { successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { deleteStoredAppleName } from "./storedAppleName";
import { reportOperationFailure } from "./reportFailure";
import {
  signInAndStartApp,
  getTimeZoneName,
  SIGN_IN_RESULT_CODE,
  trackSignUp,
} from "./signInSteps";

const { restApiClient } = VendaroClient;

interface AppleSignInPayload {
  readonly token?: string | null | undefined;
  /** Apple returns the names only at the first sign-in. */
  readonly firstName?: string | null | undefined;
  readonly lastName?: string | null | undefined;
}

/**
 * Whether the last sign-up found an existing account. A refused sign-in leads to a sign-up, and an
 * existing account to another sign-in. This flag ends the loop if the service refuses both.
 */
let hasSignUpFoundAccount = false;

export function* onSignInWithAppleAccount({
  token,
  firstName,
  lastName,
}: AppleSignInPayload): Workflow {
  // Read and clear the flag at once, so that it counts for one attempt only. Example: a sign-in is
  // forbidden, the sign-up conflicts and sets the flag, and the second sign-in is forbidden too.
  // It sees `true` and ends with a failure, while a later attempt starts with `false`.
  const isSignInAfterSignUp = hasSignUpFoundAccount;
  hasSignUpFoundAccount = false;
  try {
    const response = yield* signInAndStartApp(
      restApiClient.authenticateToApple,
      assertToken(token),
    );
    yield* call(deleteStoredAppleName);
    yield* put(notificationsActions.onUnmutePushNotifications());
    yield* put(
      currentUserActions.onSignInWithAppleAccountSuccess(successResult("login ok", response)),
    );
  } catch (error) {
    if (token && !isSignInAfterSignUp && hasErrorCode(error, ResponseCode.FORBIDDEN)) {
      yield* put(currentUserActions.onSignUpWithAppleAccount(token, firstName, lastName));
      return;
    }
    yield* reportOperationFailure(
      currentUserActions.onSignInWithAppleAccountFailure,
      SIGN_IN_RESULT_CODE,
      error,
    );
  }
}

export function* onSignUpWithAppleAccount({
  token,
  firstName,
  lastName,
}: AppleSignInPayload): Workflow {
  const code = "client.restApiClient.onSignUpWithAppleAccount";
  const { registerWithApple, authenticateToApple } = restApiClient;
  try {
    yield* cps(
      registerWithApple,
      generateUuid(),
      assertToken(token),
      getTimeZoneName(),
      firstName ?? "",
      lastName ?? "",
    );
    // The account exists from here on, so the name is no longer needed even if the following
    // sign-in fails.
    yield* call(deleteStoredAppleName);
    const response = yield* signInAndStartApp(authenticateToApple, assertToken(token));
    yield* put(currentUserActions.onSignUpWithAppleAccountSuccess(successResult(code, response)));
    yield* trackSignUp({ from: "self", provider: "apple" });
  } catch (error) {
    if (token && hasErrorCode(error, ResponseCode.CONFLICT)) {
      reportError(error);
      // Set the flag before the dispatch, because the sign-in reads it as its first step.
      hasSignUpFoundAccount = true;
      yield* put(currentUserActions.onSignInWithAppleAccount(token));
      return;
    }
    yield* reportOperationFailure(currentUserActions.onSignUpWithAppleAccountFailure, code, error);
  }
}

/**
 * Rejects null, undefined and an empty token. Call it inside a `try` block, so that the error
 * becomes a failure action.
 */
function assertToken(token: AppleSignInPayload["token"]): string {
  if (!token) throw new Error("idToken is not defined");
  return token;
}
