import { fork, takeEvery, takeLatest, takeLeading, type Workflow } from "@/store/effects";
import {
  onCheckIfEmailExist,
  onEmailChange,
  onInvitedUserSetPassword,
  onPasswordChange,
  onSendEmailWithPasswordChangeLink,
  onSendUserFeedback,
  onSetPassword,
  switchOrganization,
} from "./accountWorkflows";
import { currentUserActions } from "./actions";
import { onSignInWithAppleAccount, onSignUpWithAppleAccount } from "./appleSignIn";
import { onSignInWithGoogleAccount, onSignUpWithGoogleAccount } from "./googleSignIn";
import { onSignIn, onSignUp } from "./passwordSignIn";
import {
  onAuthenticationDelete,
  onDeleteAccount,
  onSignOut,
  signOutWhenSessionEnds,
} from "./signOut";

/** Handles signing in, signing up, signing out, and changes to the account. */
export function* currentUserWorkflows(): Workflow {
  const actions = currentUserActions;
  yield* takeLatest(actions.onSignIn, onSignIn);
  yield* takeLatest(actions.onSignInWithGoogleAccount, onSignInWithGoogleAccount);
  yield* takeLatest(actions.onSignInWithAppleAccount, onSignInWithAppleAccount);
  yield* takeLatest(actions.onSignUpWithAppleAccount, onSignUpWithAppleAccount);
  // Ignore further taps during a sign-out, which takes several seconds without a connection.
  yield* takeLeading(actions.onSignOut, onSignOut);
  yield* takeLatest(actions.onAuthenticationDelete, onAuthenticationDelete);
  yield* takeLatest(actions.onSignUpWithGoogleAccount, onSignUpWithGoogleAccount);
  yield* takeLatest(actions.onSignUp, onSignUp);
  yield* takeLatest(actions.onSendEmailWithPasswordChangeLink, onSendEmailWithPasswordChangeLink);
  yield* takeLatest(actions.switchOrganization, switchOrganization);
  yield* takeLatest(actions.onSetPassword, onSetPassword);
  yield* takeLatest(actions.onPasswordChange, onPasswordChange);
  yield* takeLatest(actions.onEmailChange, onEmailChange);
  yield* takeLatest(actions.onCheckIfEmailExist, onCheckIfEmailExist);
  yield* takeLatest(actions.onInvitedUserSetPassword, onInvitedUserSetPassword);
  yield* takeLatest(actions.onDeleteAccount, onDeleteAccount);
  yield* takeEvery(actions.onSendUserFeedback, onSendUserFeedback);
  yield* fork(signOutWhenSessionEnds);
}
