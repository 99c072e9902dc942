import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { isRefusal } from "@/client/serviceErrors";
import { notificationsActions } from "@/models/notifications/actions";
import { call, cps, put, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { ResponseCode } from "@/store/requests/requestEnums";
import { successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { forgetAppleName } from "./appleName";
import { reportFailure } from "./reportFailure";
import { enter, getTimeZoneName, SIGN_IN_CODE, trackSignUp } from "./signInSteps";

const { restApiClient } = VendaroClient;

interface AppleAccount {
  readonly token?: string | null | undefined;
  /** Apple returns the names only at the first sign-in. */
  readonly firstName?: string | null | undefined;
  readonly lastName?: string | null | undefined;
}

/**
 * Whether the last sign-up found that the account already exists. If the service refuses a sign-in,
 * the app tries to sign up. If the account exists, the app tries to sign in again. This flag ends
 * the loop when the service refuses both.
 */
let hasSignUpFoundAccount = false;

export function* onSignInWithAppleAccount({ token, firstName, lastName }: AppleAccount): Workflow {
  const isLastResort = hasSignUpFoundAccount;
  hasSignUpFoundAccount = false;
  try {
    const answer = yield* enter(restApiClient.authenticateToApple, required(token));
    yield* call(forgetAppleName);
    yield* put(notificationsActions.onUnmutePushNotifications());
    yield* put(
      currentUserActions.onSignInWithAppleAccountSuccess(successResult("login ok", answer)),
    );
  } catch (error) {
    if (token && !isLastResort && isRefusal(error, ResponseCode.FORBIDDEN)) {
      yield* put(currentUserActions.onSignUpWithAppleAccount(token, firstName, lastName));
      return;
    }
    yield* reportFailure(currentUserActions.onSignInWithAppleAccountFailure, SIGN_IN_CODE, error);
  }
}

export function* onSignUpWithAppleAccount({ token, firstName, lastName }: AppleAccount): Workflow {
  const code = "client.restApiClient.onSignUpWithAppleAccount";
  const { registerWithApple, authenticateToApple } = restApiClient;
  try {
    yield* cps(
      registerWithApple,
      generateUuid(),
      required(token),
      getTimeZoneName(),
      firstName ?? "",
      lastName ?? "",
    );
    yield* call(forgetAppleName);
    const answer = yield* enter(authenticateToApple, required(token));
    yield* put(currentUserActions.onSignUpWithAppleAccountSuccess(successResult(code, answer)));
    yield* trackSignUp({ from: "self", provider: "apple" });
  } catch (error) {
    if (token && isRefusal(error, ResponseCode.CONFLICT)) {
      reportError(error);
      hasSignUpFoundAccount = true;
      yield* put(currentUserActions.onSignInWithAppleAccount(token));
      return;
    }
    yield* reportFailure(currentUserActions.onSignUpWithAppleAccountFailure, code, error);
  }
}

function required(token: AppleAccount["token"]): string {
  if (!token) throw new Error("idToken is not defined");
  return token;
}
