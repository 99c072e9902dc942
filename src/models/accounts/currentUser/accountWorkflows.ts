/*
 * Carries out account operations beside the usual sign-in and sign-up: new passwords, email
 * changes, invitations, the choice of workspace and feedback. A workflow receives the fields of
 * its action and calls the service or the local storage with `cps`, whose errors arrive as
 * exceptions. Apart from feedback, the outcome then goes out as a success or failure action with a
 * result. The two workflows that start from a token share one helper that sets the password and
 * signs in. Password changes and feedback go through `trackRequest` instead of their own `try`
 * block.
 */
import { CURRENT_ORGANIZATION_KEY } from "@/client/localStorage";
import { reportError } from "@/client/reportError";
import { Routes } from "@/client/routes";
import { localStorage, NavigationService, VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { onFailedRequest } from "@/store/alerts/requestAlerts";
import { cps, put, select, type Workflow } from "@/store/effects";
import { asObject, text } from "@/store/records";
import { ResponseCode } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import { createActionResult, resultCodes, successResult } from "@/store/results/createActionResult";
import { currentUserActions } from "./actions";
import { onSignIn } from "./passwordSignIn";
import { reportOperationFailure } from "./reportFailure";
import { trackSignUp } from "./signInSteps";

const { restApiClient } = VendaroClient;

/**
 * Derives a workflow's parameters from its action creator, so that a field renamed in the actions
 * fails to compile here.
 */
type CurrentUserAction<Name extends keyof typeof currentUserActions> = ReturnType<
  (typeof currentUserActions)[Name]
>;

export function* onSendEmailWithPasswordChangeLink({
  email,
}: CurrentUserAction<"onSendEmailWithPasswordChangeLink">): Workflow {
  try {
    yield* cps(restApiClient.resetPasswordForUserEmail, email);
    const result = successResult("onSendEmailWithPasswordChangeLinkSuccess");
    yield* put(currentUserActions.onSendEmailWithPasswordChangeLinkSuccess(result));
  } catch (error) {
    // The failure is reported before the alert is decided, because the result's code tells an
    // unknown address from other errors.
    const { code } = yield* reportOperationFailure(
      currentUserActions.onSendEmailWithPasswordChangeLinkFailure,
      "onSendEmailWithPasswordChangeLinkFailure",
      error,
      { email },
    );
    // Show no alert for an unknown email address, so that nobody can find out who has an account.
    if (code === resultCodes.onSendEmailWithPasswordChangeLinkEmailNotFoundError) return;
    yield* onFailedRequest("resetPasswordForUserEmail", error);
    // If the screen already says that the email was sent, return to the form.
    if (NavigationService.getCurrentRouteName() !== Routes.FORGOT_PASSWORD_COMPLETED) return;
    // The new stack has the sign-in screen at index 0 and the form at index 1. The form gets the
    // address back, so the user need not type it again.
    const form = { routeName: Routes.FORGOT_PASSWORD, params: { userEmail: email } };
    NavigationService.resetAdvanced([{ routeName: Routes.SIGN_IN }, form], 1);
  }
}

/** Sets a new password with the token from an email, and returns the user's email address. */
function* setPasswordAndSignIn(token: string, password: string): Workflow<string> {
  // The caller knows only the token, so the address comes from the response, and the sign-in needs
  // it as the username. If it is missing, the password has already changed, but the caller's
  // `catch` block reports a failure.
  const response = yield* cps(restApiClient.changePasswordForToken, token, password);
  const username = text(asObject(response).userEmail);
  if (!username) throw new Error("The service did not say whose password it changed");
  yield* onSignIn({ username, password });
  return username;
}

export function* onSetPassword({
  token,
  newPassword,
}: CurrentUserAction<"onSetPassword">): Workflow {
  try {
    const userEmail = yield* setPasswordAndSignIn(token, newPassword);
    const result = successResult("onSetPasswordSuccess", { userEmail });
    yield* put(currentUserActions.onSetPasswordSuccess(result));
  } catch (error) {
    yield* reportOperationFailure(
      currentUserActions.onSetPasswordFailure,
      "onSetPasswordFailure",
      error,
    );
  }
}

/** The invitation has already created the account, so the user only sets a password and a name. */
export function* onInvitedUserSetPassword({
  password,
  firstName,
  lastName,
  token,
}: CurrentUserAction<"onInvitedUserSetPassword">): Workflow {
  try {
    const email = yield* setPasswordAndSignIn(token, password);
    // The update names no user, so it has to follow the sign-in. `put` doesn't wait for the
    // service, so the success action may come before the new name is in the state.
    yield* put(usersActions.onUpdateUser({ firstName, lastName }, true));
    yield* trackSignUp({ from: "invitation" });
    const data = { email, firstName, lastName };
    const result = successResult("onInvitedUserSetPasswordSuccess", data);
    yield* put(currentUserActions.onInvitedUserSetPasswordSuccess(result));
  } catch (error) {
    yield* reportOperationFailure(
      currentUserActions.onInvitedUserSetPasswordFailure,
      "onInvitedUserSetPasswordFailure",
      error,
      { firstName, lastName },
    );
  }
}

export function* onPasswordChange({
  currentPassword,
  newPassword,
}: CurrentUserAction<"onPasswordChange">): Workflow {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  // `trackRequest` returns a falsy value after a failure. The failure action comes from
  // `onFailure`, so the workflow then just stops without a success action.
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

export function* onEmailChange({
  currentPassword,
  newEmail,
}: CurrentUserAction<"onEmailChange">): Workflow {
  try {
    // A wrong password and an address that belongs to someone else both end in the failure action.
    // The error decides which message the user sees.
    yield* cps(restApiClient.emailUpdate, currentPassword, newEmail);
    yield* put(currentUserActions.onEmailChangeSuccess(successResult("onEmailChangeSuccess")));
  } catch (error) {
    yield* reportOperationFailure(
      currentUserActions.onEmailChangeFailure,
      "onEmailChangeFailure",
      error,
      {
        newEmail,
      },
    );
  }
}

/** Dispatches the success action if the email address has no account yet. */
export function* onCheckIfEmailExist({
  email,
}: CurrentUserAction<"onCheckIfEmailExist">): Workflow {
  try {
    yield* cps(restApiClient.checkIfEmailExists, email);
    const result = successResult("onCheckIfEmailExistSuccess");
    yield* put(currentUserActions.onCheckIfEmailExistSuccess(result));
  } catch (error) {
    // The service answers with a conflict if the address has an account. Any other error, such as
    // a lost connection, says nothing about the address, so it is only reported and neither
    // outcome action follows.
    if (!hasErrorCode(error, ResponseCode.CONFLICT)) {
      reportError(error, { email });
      return;
    }
    const result = createActionResult({ code: "onCheckIfEmailExistFailure", error });
    yield* put(currentUserActions.onCheckIfEmailExistFailure(result));
  }
}

/** Sets the workspace for the next start of the app. The current workspace stays open. */
export function* switchOrganization({
  organizationId,
}: CurrentUserAction<"switchOrganization">): Workflow {
  try {
    yield* cps(localStorage.setItem, CURRENT_ORGANIZATION_KEY, organizationId);
    const result = successResult("switchOrganizationSuccess", { organizationId });
    yield* put(currentUserActions.switchOrganizationSuccess(result));
  } catch (error) {
    yield* reportOperationFailure(
      currentUserActions.switchOrganizationFailure,
      "switchOrganizationFailure",
      error,
      { organizationId },
    );
  }
}

export function* onSendUserFeedback({
  feedback,
  feedbackType,
}: CurrentUserAction<"onSendUserFeedback">): Workflow {
  // This operation has no outcome actions, so the result of `trackRequest` is ignored.
  yield* trackRequest("onSendUserFeedback", feedbackType, function* () {
    yield* cps(restApiClient.sendUserFeedback, feedback, feedbackType);
  });
}
