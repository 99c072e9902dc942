import { VendaroClient } from "@/client/serviceContainer";
import { ClientError, hasErrorCode } from "@/client/serviceErrors";
import { notificationsActions } from "@/models/notifications/actions";
import { cps, put, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { ResponseCode } from "@/store/requests/requestEnums";
import { successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { reportOperationFailure } from "./reportFailure";
import {
  signInAndStartApp,
  getTimeZoneName,
  SIGN_IN_RESULT_CODE,
  trackSignUp,
} from "./signInSteps";

const { restApiClient } = VendaroClient;

interface Credentials {
  readonly username: string;
  readonly password: string;
}

interface SignUpPayload extends Credentials {
  readonly firstName?: string | undefined;
  readonly lastName?: string | undefined;
  readonly phone?: string | undefined;
}

export function* onSignIn({ username, password }: Credentials): Workflow {
  try {
    const response = yield* signInAndStartApp(
      restApiClient.authenticateWithCookie,
      username,
      password,
    );
    yield* put(notificationsActions.onUnmutePushNotifications());
    yield* put(currentUserActions.onSignInSuccess(successResult("login ok", response)));
  } catch (error) {
    yield* reportOperationFailure(currentUserActions.onSignInFailure, SIGN_IN_RESULT_CODE, error, {
      username,
    });
  }
}

export function* onSignUp({
  username,
  password,
  firstName,
  lastName,
  phone = "",
}: SignUpPayload): Workflow {
  const code = "client.restApiClient.userRegister";
  try {
    const accountExistsError = yield* createAccount({ username, password, firstName, lastName });
    const response = yield* signInAfterSignUp({ username, password }, accountExistsError);
    yield* trackSignUp({ from: "self", phone });
    yield* put(currentUserActions.onSignUpSuccess(successResult(code, response)));
  } catch (error) {
    yield* reportOperationFailure(currentUserActions.onSignUpFailure, code, error, { username });
  }
}

/**
 * Creates an account. If the email address already has one, returns the service's error instead of
 * throwing it: the app may have created the account earlier without getting the response.
 */
function* createAccount({
  username,
  password,
  firstName,
  lastName,
}: SignUpPayload): Workflow<unknown> {
  try {
    yield* cps(
      restApiClient.registerWithPassword,
      generateUuid(),
      username,
      password,
      firstName,
      lastName,
      getTimeZoneName(),
    );
    return undefined;
  } catch (error) {
    if (hasErrorCode(error, ResponseCode.CONFLICT)) return error;
    throw error;
  }
}

/**
 * Signs in after the registration. If the account already existed and the password does not match,
 * throws the error from the registration, which says that the email address is taken.
 */
function* signInAfterSignUp(
  { username, password }: Credentials,
  conflict: unknown,
): Workflow<unknown> {
  try {
    return yield* signInAndStartApp(restApiClient.authenticateWithCookie, username, password);
  } catch (error) {
    throw conflict && error instanceof ClientError ? conflict : error;
  }
}
