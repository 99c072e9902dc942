import { useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import {
  isValidEmail,
  isValidFullName,
  isValidPassword,
} from "@/components/common/form/formValidators";
import { useFormField } from "@/components/common/form/useFormField";
import { useOutcomeEffect } from "@/components/common/hooks/useOutcomeEffect";
import { TERMS_NOT_ACCEPTED_MESSAGE } from "@/components/credentials/messages";
import { useGoogleSignUpRedirect } from "@/components/credentials/providers/useGoogleSignUpRedirect";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { splitFullName } from "@/models/accounts/users/userNames";
import { blurFocusedField } from "@/platform/keyboard";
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
  const fullNameInput = useFormField(isValidFullName);
  const emailInput = useFormField(isValidEmail);
  const passwordInput = useFormField(isValidPassword);

  useGoogleSignUpRedirect();
  useOutcomeEffect(onSignUpActionResult, ({ isOk, humanMessage }) => {
    if (!isOk) emailInput.showError(humanMessage.text);
  });

  return {
    isAcceptingTerms,
    termsAndConditionsMessage,
    fullNameInput,
    emailInput,
    passwordInput,
    onSubmit: () => {
      blurFocusedField();
      // A second request would fail, because the first one has already used the email address.
      if (selectIsLoggingIn(store.getState())) return;
      const fullName = fullNameInput.getValidText();
      const email = emailInput.getValidText();
      const password = passwordInput.getValidText();
      if (isAcceptingTerms && fullName && email && password) {
        const { firstName, lastName } = splitFullName(fullName);
        store.dispatch(currentUserActions.onSignUp(email, password, firstName, lastName));
      }
      setTermsAndConditionsMessage(isAcceptingTerms ? null : TERMS_NOT_ACCEPTED_MESSAGE);
    },
    onGoToSignInPage: () => NavigationService.navigate(Routes.SIGN_IN),
    onSetIsAcceptingTerms: () => setIsAcceptingTerms(!isAcceptingTerms),
  };
}
