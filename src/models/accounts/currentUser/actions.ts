import { defineFlatActions } from "@/store/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import type { ActionResult } from "@/store/results/actionResult";

const carry = (actionResult: ActionResult) => ({ actionResult });

type Outcomes<Operation extends string> = {
  readonly [Name in `${Operation}${"Success" | "Failure"}`]: typeof carry;
};

/** Adds what tells of each operation's end: `onSignInSuccess` and `onSignInFailure` to `onSignIn`. */
function withOutcomes<Operations extends object>(operations: Operations) {
  const names = Object.keys(operations).flatMap((name) => [`${name}Success`, `${name}Failure`]);
  const outcomes = Object.fromEntries(names.map((name) => [name, carry]));
  return { ...operations, ...(outcomes as Outcomes<keyof Operations & string>) };
}

const actions = defineFlatActions("CurrentUserModel", {
  ...withOutcomes({
    // Signing in. Without a token, Google's own picker asks for the account.
    onSignIn: (username: string, password: string) => ({ username, password }),
    onSignInWithGoogleAccount: (token?: string) => ({ token }),
    onSignInWithAppleAccount: (
      token: string | null,
      firstName?: string | null,
      lastName?: string | null,
    ) => ({ token, firstName, lastName }),

    // Signing up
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

    // Signing out
    onSignOut: (deauthenticateGapi = true) => ({ deauthenticateGapi }),
    /** Forgets who was signed in, and where. */
    onAuthenticationDelete: () => undefined,

    // The password and the e-mail address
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

    /** Only remembers the workspace for the next start. */
    switchOrganization: (organizationId: string) => ({ organizationId }),

    // Nothing on the phone sends or answers these.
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

const actionsWithoutSlash = defineFlatActions(
  "CurrentUserModel",
  {
    ...withOutcomes({
      /** With the token of a link that the service sent. */
      onSetPassword: (token: string, newPassword: string) => ({ token, newPassword }),
    }),
    onPasswordChangeActonResultClear: () => undefined,
    onEmailChangeActonResultClear: () => undefined,
    onClearBindOpenIdToCurrentUserActionResult: carry,
    setTemporaryMainColor: (color: string) => ({ color }),
    resetTemporaryMainColor: () => undefined,
  },
  "",
);

export const currentUserActions = { ...actions, ...actionsWithoutSlash, onSignOutSuccess };
