import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import type { ActionResult } from "@/store/results/actionResult";
import { currentUserActions as actions } from "./actions";

type SignIn = "onSignIn" | "onSignInWithGoogleAccount" | "onSignInWithAppleAccount";
type SignUp = "onSignUp" | "onSignUpWithGoogleAccount" | "onSignUpWithAppleAccount";
type Operation =
  | SignIn
  | SignUp
  | "onSignOut"
  | "onSendEmailWithPasswordChangeLink"
  | "onSetPassword"
  | "onPasswordChange"
  | "onEmailChange"
  | "onCheckIfEmailExist"
  | "onInvitedUserSetPassword"
  | "onBindOpenIdToCurrentUser"
  | "onReauthorize";

/** How each operation ended the last time. */
type Results = { readonly [Name in `${Operation}ActionResult`]?: ActionResult | null };

/** What became of the operations on the account. Who is signed in stands in "UsersModel". */
export interface CurrentUserState extends Results {
  /** Whether a sign-in or sign-up is under way; null before the first. */
  readonly isLoggingIn: boolean | null;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly CurrentUserModel: CurrentUserState;
  }
}

const initialState: CurrentUserState = { isLoggingIn: null };

const signIns: readonly SignIn[] = [
  "onSignIn",
  "onSignInWithGoogleAccount",
  "onSignInWithAppleAccount",
];
const signUps: readonly SignUp[] = [
  "onSignUp",
  "onSignUpWithGoogleAccount",
  "onSignUpWithAppleAccount",
];

/** No sign-out resets this: the person may still have to read how an operation ended. */
export const currentUserReducer = createReducer(initialState, (on) => {
  const store = (operation: Operation, others: Partial<CurrentUserState> = {}) => {
    for (const outcome of [actions[`${operation}Success`], actions[`${operation}Failure`]]) {
      on(outcome, (state, { actionResult = null }) =>
        change(state, { ...others, [`${operation}ActionResult`]: actionResult }),
      );
    }
  };
  const clear = (operation: Operation) => (state: CurrentUserState) =>
    change(state, { [`${operation}ActionResult`]: null });

  // Ways in

  const enter = (operation: SignIn | SignUp, others: Results) => {
    on(actions[operation], (state) =>
      change(clear(operation)(state), { ...others, isLoggingIn: true }),
    );
    store(operation, { ...others, isLoggingIn: false });
  };
  for (const signIn of signIns) {
    enter(signIn, { onSignOutActionResult: null, onSignUpActionResult: null });
  }
  for (const signUp of signUps) {
    enter(signUp, { onSignOutActionResult: null, onSignInActionResult: null });
  }

  // The way out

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

  // The password, the e-mail address, and others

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
