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
    yield* register({ username, password, firstName, lastName });
    const answer = yield* enter(restApiClient.authenticateWithCookie, username, password);
    unfinishedUsername = undefined;
    yield* trackSignUp({ from: "self", phone });
    yield* put(currentUserActions.onSignUpSuccess(successResult(code, answer)));
  } catch (error) {
    yield* reportFailure(currentUserActions.onSignUpFailure, code, error, { username });
  }
}

/** Who has tried to sign up, and was not let in. */
let unfinishedUsername: string | undefined;

/** Makes an account. If an earlier try has made it and then failed, the person goes on from there. */
function* register({ username, password, firstName, lastName }: Registration): Workflow {
  const isRepeated = username === unfinishedUsername;
  unfinishedUsername = username;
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
  } catch (error) {
    if (isRepeated && isRefusal(error, ResponseCode.CONFLICT)) return;
    if (error instanceof ClientError) unfinishedUsername = undefined;
    throw error;
  }
}
