import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import type { ActionResult } from "@/store/results/actionResult";
import { currentUserActions as actions } from "./actions";

type SignInOperation = "onSignIn" | "onSignInWithGoogleAccount" | "onSignInWithAppleAccount";
type SignUpOperation = "onSignUp" | "onSignUpWithGoogleAccount" | "onSignUpWithAppleAccount";
type AccountOperation =
  | SignInOperation
  | SignUpOperation
  | "onSignOut"
  | "onSendEmailWithPasswordChangeLink"
  | "onSetPassword"
  | "onPasswordChange"
  | "onEmailChange"
  | "onCheckIfEmailExist"
  | "onInvitedUserSetPassword"
  | "onBindOpenIdToCurrentUser"
  | "onReauthorize";

/** Result of the latest attempt of each operation. */
type OperationResults = {
  readonly [Name in `${AccountOperation}ActionResult`]?: ActionResult | null;
};

/** Results of operations on the account. The id of the signed-in user is in `UsersModel`. */
export interface CurrentUserState extends OperationResults {
  /** Whether a sign-in or sign-up is in progress. Null before the first one. */
  readonly isLoggingIn: boolean | null;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly CurrentUserModel: CurrentUserState;
  }
}

const initialState: CurrentUserState = { isLoggingIn: null };

const signInOperations: readonly SignInOperation[] = [
  "onSignIn",
  "onSignInWithGoogleAccount",
  "onSignInWithAppleAccount",
];
const signUpOperations: readonly SignUpOperation[] = [
  "onSignUp",
  "onSignUpWithGoogleAccount",
  "onSignUpWithAppleAccount",
];

/** Signing out keeps this domain, because a screen may still show the result of an operation. */
export const currentUserReducer = createReducer(initialState, (on) => {
  const store = (operation: AccountOperation, others: Partial<CurrentUserState> = {}) => {
    for (const outcome of [actions[`${operation}Success`], actions[`${operation}Failure`]]) {
      on(outcome, (state, { actionResult = null }) =>
        change(state, { ...others, [`${operation}ActionResult`]: actionResult }),
      );
    }
  };
  const clear = (operation: AccountOperation) => (state: CurrentUserState) =>
    change(state, { [`${operation}ActionResult`]: null });

  const handleSignIn = (operation: SignInOperation | SignUpOperation, others: OperationResults) => {
    on(actions[operation], (state) =>
      change(clear(operation)(state), { ...others, isLoggingIn: true }),
    );
    store(operation, { ...others, isLoggingIn: false });
  };
  for (const signIn of signInOperations) {
    handleSignIn(signIn, { onSignOutActionResult: null, onSignUpActionResult: null });
  }
  for (const signUp of signUpOperations) {
    handleSignIn(signUp, { onSignOutActionResult: null, onSignInActionResult: null });
  }

  on(actions.onSignOut, (state) =>
    change(state, { onSignInWithGoogleAccountActionResult: null, onSignOutActionResult: null }),
  );
  on(actions.onSignOutSuccess, (state, { actionResult = null }) =>
    change(state, {
      onSignInActionResult: null,
      onSignInWithGoogleAccountActionResult: null,
      onSignOutActionResult: actionResult,
    }),
  );
  on(actions.onSignOutFailure, (state, { actionResult }) =>
    change(state, { onSignInActionResult: null, onSignOutActionResult: actionResult }),
  );

  store("onSendEmailWithPasswordChangeLink");
  store("onSetPassword");
  store("onPasswordChange");
  store("onEmailChange");
  store("onCheckIfEmailExist");
  store("onInvitedUserSetPassword");
  store("onBindOpenIdToCurrentUser");
  store("onReauthorize");

  on(actions.onSendEmailWithPasswordChangeLink, clear("onSendEmailWithPasswordChangeLink"));
  on(actions.onPasswordChangeActonResultClear, clear("onPasswordChange"));
  on(actions.onEmailChangeActonResultClear, clear("onEmailChange"));
  on(actions.onBindOpenIdToCurrentUser, clear("onBindOpenIdToCurrentUser"));
  on(actions.onClearBindOpenIdToCurrentUserActionResult, clear("onBindOpenIdToCurrentUser"));
  on(actions.onReauthorize, clear("onReauthorize"));

  on(actions.onResetToInitialState, () => initialState);
});
