import { defineFlatActions } from "@/store/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import type { ActionResult } from "@/store/results/actionResult";

const createResultPayload = (actionResult: ActionResult) => ({ actionResult });

type OutcomeCreators<Operation extends string> = {
  readonly [Name in `${Operation}${"Success" | "Failure"}`]: typeof createResultPayload;
};

/** Adds actions for the outcome, such as `onSignInSuccess` and `onSignInFailure` for `onSignIn`. */
function addOutcomeActions<Operations extends object>(operations: Operations) {
  const names = Object.keys(operations).flatMap((name) => [`${name}Success`, `${name}Failure`]);
  const outcomes = Object.fromEntries(names.map((name) => [name, createResultPayload]));
  return { ...operations, ...(outcomes as OutcomeCreators<keyof Operations & string>) };
}

const actions = defineFlatActions("CurrentUserModel", {
  ...addOutcomeActions({
    onSignIn: (username: string, password: string) => ({ username, password }),
    // Without a token, Google's account picker opens.
    onSignInWithGoogleAccount: (token?: string) => ({ token }),
    onSignInWithAppleAccount: (
      token: string | null,
      firstName?: string | null,
      lastName?: string | null,
    ) => ({ token, firstName, lastName }),

    onSignUp: (
      username: string,
      password: string,
      firstName?: string,
      lastName?: string,
      phone?: string,
    ) => ({ username, password, firstName, lastName, phone }),
    onSignUpWithGoogleAccount: (token?: string, phone?: string) => ({ token, phone }),
    onSignUpWithAppleAccount: (
      token: string | null,
      firstName?: string | null,
      lastName?: string | null,
    ) => ({ token, firstName, lastName }),

    onSignOut: (deauthenticateGapi = true) => ({ deauthenticateGapi }),
    /** Clears the user and workspace after a session, and stops the live feed and push messages. */
    onAuthenticationDelete: () => undefined,

    onSendEmailWithPasswordChangeLink: (email: string) => ({ email }),
    onPasswordChange: (currentPassword: string, newPassword: string) => ({
      currentPassword,
      newPassword,
    }),
    onEmailChange: (currentPassword: string, newEmail: string) => ({ currentPassword, newEmail }),
    onCheckIfEmailExist: (email: string) => ({ email }),
    onInvitedUserSetPassword: (
      password: string,
      firstName: string,
      lastName: string,
      token: string,
    ) => ({ password, firstName, lastName, token }),

    /** Sets the workspace for the next start of the app. The current workspace stays open. */
    switchOrganization: (organizationId: string) => ({ organizationId }),

    // Only the web client dispatches these actions.
    onAuthenticationSave: (userInfo: unknown, userOrganizations: unknown) => ({
      userInfo,
      userOrganizations,
    }),
    onAuthenticationLoad: () => undefined,
    onBindOpenIdToCurrentUser: (token: string) => ({ token }),
    onReauthorize: () => undefined,
  }),
  onDeleteAccount: () => undefined,
  onSendUserFeedback: (feedback: string, feedbackType: string) => ({ feedback, feedbackType }),
  onResetToInitialState: () => undefined,
});

// The types of these actions contain no slash, for example "CurrentUserModelonSetPassword".
const actionsWithoutSlash = defineFlatActions(
  "CurrentUserModel",
  {
    ...addOutcomeActions({
      /** The token comes from the link in the service's email. */
      onSetPassword: (token: string, newPassword: string) => ({ token, newPassword }),
    }),
    onPasswordChangeActonResultClear: () => undefined,
    onEmailChangeActonResultClear: () => undefined,
    onClearBindOpenIdToCurrentUserActionResult: createResultPayload,
    setTemporaryMainColor: (color: string) => ({ color }),
    resetTemporaryMainColor: () => undefined,
  },
  "",
);

export const currentUserActions = { ...actions, ...actionsWithoutSlash, onSignOutSuccess };
