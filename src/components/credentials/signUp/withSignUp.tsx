import { useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import {
  isValidEmail,
  isValidFullName,
  isValidPassword,
} from "@/components/common/form/formValidators";
import { useField } from "@/components/common/form/useField";
import { useOutcome } from "@/components/common/hooks/useOutcome";
import { termsNotAccepted } from "@/components/credentials/messages";
import { useNewGoogleAccount } from "@/components/credentials/providers/useNewGoogleAccount";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { splitFullName } from "@/models/accounts/users/userNames";
import { leaveField } from "@/platform/keyboard";
import { useStore } from "@/store/views";

export type SignUpProps = ReturnType<typeof useSignUp>;

export const withSignUp = (View: ComponentType<SignUpProps>) =>
  function SignUpForm() {
    return <View {...useSignUp()} />;
  };

const { onSignUpActionResult, selectIsLoggingIn } = currentUserSelectors;

function useSignUp() {
  const store = useStore();
  const [isAcceptingTerms, setIsAcceptingTerms] = useState(false);
  const [termsAndConditionsMessage, setTermsAndConditionsMessage] = useState<string | null>(null);
  const fullNameInput = useField(isValidFullName);
  const emailInput = useField(isValidEmail);
  const passwordInput = useField(isValidPassword);

  useNewGoogleAccount();
  useOutcome(onSignUpActionResult, ({ isOk, humanMessage }) => {
    if (!isOk) emailInput.refuse(humanMessage.text);
  });

  return {
    isAcceptingTerms,
    termsAndConditionsMessage,
    fullNameInput,
    emailInput,
    passwordInput,
    onSubmit: () => {
      leaveField();
      // A second request would fail, because the first one has already used the email address.
      if (selectIsLoggingIn(store.getState())) return;
      const fullName = fullNameInput.getValidText();
      const email = emailInput.getValidText();
      const password = passwordInput.getValidText();
      if (isAcceptingTerms && fullName && email && password) {
        const { firstName, lastName } = splitFullName(fullName);
        store.dispatch(currentUserActions.onSignUp(email, password, firstName, lastName));
      }
      setTermsAndConditionsMessage(isAcceptingTerms ? null : termsNotAccepted);
    },
    onGoToSignInPage: () => NavigationService.navigate(Routes.SIGN_IN),
    onSetIsAcceptingTerms: () => setIsAcceptingTerms(!isAcceptingTerms),
  };
}
