import { defineFlatActions, withoutDelay } from "@/store/actions";

const actions = defineFlatActions("CredentialsModel", {
  onEmailChange: (email: string) => ({ email }),
  onPasswordChange: (password: string) => ({ password }),
  onFullNameChange: (fullName: string) => ({ fullName }),
  onPhoneChange: (phone: string) => ({ phone }),
  onSetIsAcceptingTerms: (isAcceptingTerms: boolean) => ({ isAcceptingTerms }),
  /** Nobody answers it. */
  onSignInSuccess: () => undefined,
});

/** Each letter shows as it is typed. */
export const credentialsActions = {
  ...actions,
  onEmailChange: withoutDelay(actions.onEmailChange),
  onPasswordChange: withoutDelay(actions.onPasswordChange),
  onFullNameChange: withoutDelay(actions.onFullNameChange),
  onPhoneChange: withoutDelay(actions.onPhoneChange),
};
