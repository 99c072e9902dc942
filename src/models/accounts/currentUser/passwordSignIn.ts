import { VendaroClient } from "@/client/serviceContainer";
import { ClientError, isRefusal } from "@/client/serviceErrors";
import { notificationsActions } from "@/models/notifications/actions";
import { cps, put, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { ResponseCode } from "@/store/requests/requestEnums";
import { successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { reportFailure } from "./reportFailure";
import { enter, getTimeZoneName, SIGN_IN_CODE, trackSignUp } from "./signInSteps";

const { restApiClient } = VendaroClient;

interface Credentials {
  readonly username: string;
  readonly password: string;
}

interface Registration extends Credentials {
  readonly firstName?: string | undefined;
  readonly lastName?: string | undefined;
  readonly phone?: string | undefined;
}

export function* onSignIn({ username, password }: Credentials): Workflow {
  try {
    const answer = yield* enter(restApiClient.authenticateWithCookie, username, password);
    yield* put(notificationsActions.onUnmutePushNotifications());
    yield* put(currentUserActions.onSignInSuccess(successResult("login ok", answer)));
  } catch (error) {
    yield* reportFailure(currentUserActions.onSignInFailure, SIGN_IN_CODE, error, { username });
  }
}

export function* onSignUp({
  username,
  password,
  firstName,
  lastName,
  phone = "",
}: Registration): Workflow {
  const code = "client.restApiClient.userRegister";
  try {
    const conflict = yield* register({ username, password, firstName, lastName });
    const answer = yield* enterAs({ username, password }, conflict);
    yield* trackSignUp({ from: "self", phone });
    yield* put(currentUserActions.onSignUpSuccess(successResult(code, answer)));
  } catch (error) {
    yield* reportFailure(currentUserActions.onSignUpFailure, code, error, { username });
  }
}

/**
 * Creates an account. If the email address already has one, returns the service's error instead of
 * throwing it: the app may have created the account earlier without getting the response.
 */
function* register({ username, password, firstName, lastName }: Registration): Workflow<unknown> {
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
    if (isRefusal(error, ResponseCode.CONFLICT)) return error;
    throw error;
  }
}

/**
 * Signs in after the registration. If the account already existed and the password does not match,
 * throws the error from the registration, which says that the email address is taken.
 */
function* enterAs({ username, password }: Credentials, conflict: unknown): Workflow<unknown> {
  try {
    return yield* enter(restApiClient.authenticateWithCookie, username, password);
  } catch (error) {
    throw conflict && error instanceof ClientError ? conflict : error;
  }
}
