import { defineFlatActions, withImmediateViewUpdate } from "@/store/actions";

const actions = defineFlatActions("CredentialsModel", {
  onEmailChange: (email: string) => ({ email }),
  onPasswordChange: (password: string) => ({ password }),
  onFullNameChange: (fullName: string) => ({ fullName }),
  onPhoneChange: (phone: string) => ({ phone }),
  onSetIsAcceptingTerms: (isAcceptingTerms: boolean) => ({ isAcceptingTerms }),
  /** Only for the web client. No reducer or workflow of this app handles this action. */
  onSignInSuccess: () => undefined,
});

/**
 * Views normally update up to 100 ms after an action. The actions for text fields update them
 * immediately, so that typed letters appear without delay.
 */
export const credentialsActions = {
  ...actions,
  onEmailChange: withImmediateViewUpdate(actions.onEmailChange),
  onPasswordChange: withImmediateViewUpdate(actions.onPasswordChange),
  onFullNameChange: withImmediateViewUpdate(actions.onFullNameChange),
  onPhoneChange: withImmediateViewUpdate(actions.onPhoneChange),
};
