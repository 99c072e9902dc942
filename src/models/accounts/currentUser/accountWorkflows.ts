import { reportError } from "../../../client/reportError";
import { localStorage, VendaroClient } from "../../../client/serviceContainer";
import { onFailedRequest } from "../../../store/alerts/requestAlerts";
import { cps, put, select, type Workflow } from "../../../store/effects";
import { fieldsOf, text } from "../../../store/records";
import { ResponseCode } from "../../../store/requests/requestEnums";
import { trackRequest } from "../../../store/requests/trackRequest";
import {
  createActionResult,
  resultCodes,
  successResult,
} from "../../../store/results/createActionResult";
import { CURRENT_ORGANIZATION_KEY } from "../../loading/initialData";
import { usersActions } from "../users/actions";
import { usersSelectors } from "../users/selectors";
import { currentUserActions } from "./actions";
import { onSignIn } from "./passwordSignIn";
import { isRefusal, trackSignUp } from "./signInSteps";

const { restApiClient } = VendaroClient;

type Fields<Name extends keyof typeof currentUserActions> = Omit<
  ReturnType<(typeof currentUserActions)[Name]>,
  "type" | "meta"
>;

// Passwords

export function* onSendEmailWithPasswordChangeLink({
  email,
}: Fields<"onSendEmailWithPasswordChangeLink">): Workflow {
  try {
    yield* cps(restApiClient.resetPasswordForUserEmail, email);
    const result = successResult("onSendEmailWithPasswordChangeLinkSuccess");
    yield* put(currentUserActions.onSendEmailWithPasswordChangeLinkSuccess(result));
  } catch (error) {
    const result = createActionResult({ code: "onSendEmailWithPasswordChangeLinkFailure", error });
    yield* put(currentUserActions.onSendEmailWithPasswordChangeLinkFailure(result));
    reportError(error, { email });
    // The screen has gone on by now. Who has an account here is nobody's business.
    if (result.code !== resultCodes.onSendEmailWithPasswordChangeLinkEmailNotFoundError) {
      yield* onFailedRequest("resetPasswordForUserEmail", error);
    }
  }
}

/** Sets the password of whoever got the token by e-mail, signs them in, and gives their address. */
function* setPasswordAndSignIn(token: string, password: string): Workflow<string> {
  const answer = yield* cps(restApiClient.changePasswordForToken, token, password);
  const username = text(fieldsOf(answer).userEmail);
  if (!username) throw new Error("The service did not say whose password it changed");
  yield* onSignIn({ username, password });
  return username;
}

export function* onSetPassword({ token, newPassword }: Fields<"onSetPassword">): Workflow {
  try {
    const userEmail = yield* setPasswordAndSignIn(token, newPassword);
    const result = successResult("onSetPasswordSuccess", { userEmail });
    yield* put(currentUserActions.onSetPasswordSuccess(result));
  } catch (error) {
    yield* put(
      currentUserActions.onSetPasswordFailure(
        createActionResult({ code: "onSetPasswordFailure", error }),
      ),
    );
    reportError(error);
  }
}

/** For somebody who was invited, and so has an account already. */
export function* onInvitedUserSetPassword({
  password,
  firstName,
  lastName,
  token,
}: Fields<"onInvitedUserSetPassword">): Workflow {
  try {
    const email = yield* setPasswordAndSignIn(token, password);
    yield* put(usersActions.onUpdateUser({ firstName, lastName }, true));
    yield* trackSignUp({ from: "invitation" });
    const data = { email, firstName, lastName };
    const result = successResult("onInvitedUserSetPasswordSuccess", data);
    yield* put(currentUserActions.onInvitedUserSetPasswordSuccess(result));
  } catch (error) {
    reportError(error, { firstName, lastName });
    const result = createActionResult({ code: "onInvitedUserSetPasswordFailure", error });
    yield* put(currentUserActions.onInvitedUserSetPasswordFailure(result));
  }
}

export function* onPasswordChange({
  currentPassword,
  newPassword,
}: Fields<"onPasswordChange">): Workflow {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  const isChanged = yield* trackRequest(
    "changePassword",
    userId,
    function* () {
      yield* cps(restApiClient.changePassword, currentPassword, newPassword);
    },
    {
      onFailure: (error) =>
        currentUserActions.onPasswordChangeFailure(
          createActionResult({ code: "onPasswordChangeFailure", error }),
        ),
    },
  );
  if (!isChanged) return;
  const result = successResult("CurrentUserModel/onPasswordChangeSuccess");
  yield* put(currentUserActions.onPasswordChangeSuccess(result));
}

// The e-mail address

export function* onEmailChange({ currentPassword, newEmail }: Fields<"onEmailChange">): Workflow {
  try {
    yield* cps(restApiClient.emailUpdate, currentPassword, newEmail);
    yield* put(currentUserActions.onEmailChangeSuccess(successResult("onEmailChangeSuccess")));
  } catch (error) {
    yield* put(
      currentUserActions.onEmailChangeFailure(
        createActionResult({ code: "onEmailChangeFailure", error }),
      ),
    );
    reportError(error, { newEmail });
  }
}

/** Finds out whether an address is free: a success says that it is. */
export function* onCheckIfEmailExist({ email }: Fields<"onCheckIfEmailExist">): Workflow {
  try {
    yield* cps(restApiClient.checkIfEmailExists, email);
    const result = successResult("onCheckIfEmailExistSuccess");
    yield* put(currentUserActions.onCheckIfEmailExistSuccess(result));
  } catch (error) {
    if (!isRefusal(error, ResponseCode.CONFLICT)) {
      reportError(error, { email });
      return;
    }
    const result = createActionResult({ code: "onCheckIfEmailExistFailure", error });
    yield* put(currentUserActions.onCheckIfEmailExistFailure(result));
  }
}

// Others

/** Remembers the workspace for the next start, and changes nothing now. */
export function* switchOrganization({ organizationId }: Fields<"switchOrganization">): Workflow {
  try {
    yield* cps(localStorage.setItem, CURRENT_ORGANIZATION_KEY, organizationId);
    const result = successResult("switchOrganizationSuccess", { organizationId });
    yield* put(currentUserActions.switchOrganizationSuccess(result));
  } catch (error) {
    const result = createActionResult({ code: "switchOrganizationFailure", error });
    yield* put(currentUserActions.switchOrganizationFailure(result));
    reportError(error, { organizationId });
  }
}

export function* onSendUserFeedback({
  feedback,
  feedbackType,
}: Fields<"onSendUserFeedback">): Workflow {
  yield* trackRequest("onSendUserFeedback", feedbackType, function* () {
    yield* cps(restApiClient.sendUserFeedback, feedback, feedbackType);
  });
}
