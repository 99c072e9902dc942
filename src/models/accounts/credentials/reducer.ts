/*
 * Holds what a user types into the sign-in and sign-up forms. Each form action replaces one field,
 * and the account actions that end a form or a session blank some of them again. The module also
 * adds its slice to `RootState`, which the selectors rely on for their types.
 */
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { credentialsActions as actions } from "./actions";

/** Only the sign-in and sign-up forms of the web client use this state. */
export interface CredentialsState {
  readonly email: string;
  readonly password: string;
  readonly fullName: string;
  readonly phone: string;
  readonly isAcceptingTerms: boolean;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly CredentialsModel: CredentialsState;
  }
}

const initialState: CredentialsState = {
  email: "",
  password: "",
  fullName: "",
  phone: "",
  isAcceptingTerms: false,
};

export const credentialsReducer = createReducer(initialState, (on) => {
  on(actions.onEmailChange, (state, { email }) => change(state, { email }));
  on(actions.onPasswordChange, (state, { password }) => change(state, { password }));
  on(actions.onFullNameChange, (state, { fullName }) => change(state, { fullName }));
  on(actions.onPhoneChange, (state, { phone }) => change(state, { phone }));
  on(actions.onSetIsAcceptingTerms, (state, { isAcceptingTerms }) =>
    change(state, { isAcceptingTerms }),
  );

  // Full name and phone stay as typed after these actions. A sign-up with Google is not in the
  // list, so the password remains: a typed "secret" is still "secret" afterwards, as the test
  // expects.
  for (const creator of [
    currentUserActions.onSignInSuccess,
    currentUserActions.onSignInWithGoogleAccountSuccess,
    currentUserActions.onSignInWithAppleAccountSuccess,
    currentUserActions.onSignUpSuccess,
  ]) {
    on(creator, (state) => change(state, { email: "", password: "", isAcceptingTerms: false }));
  }
  // Clear the credentials, because another user may sign in next.
  on(currentUserActions.onSignOutSuccess, (state) => change(state, { email: "", password: "" }));
});
