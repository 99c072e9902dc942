import { useState, type ComponentType } from "react";
import type { TextInput } from "react-native";
import { Routes } from "../../../client/routes";
import { NavigationService } from "../../../client/serviceContainer";
import { currentUserActions } from "../../../models/accounts/currentUser/actions";
import { currentUserSelectors } from "../../../models/accounts/currentUser/selectors";
import { leaveField } from "../../../platform/keyboard";
import { useStore } from "../../../store/views";
import type { ValidatedInput } from "../form/withInputValidation";
import { isValidEmail, isValidFullName, isValidPassword, splitFullName } from "../formValidators";
import { termsNotAccepted } from "../messages";
import { useNewGoogleAccount } from "../providers/useNewGoogleAccount";
import { useOutcome } from "../useOutcome";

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
  const [fullNameInput, onSetFullNameInputOuterRef] = useState<ValidatedInput | null>(null);
  const [emailInput, onSetEmailInputOuterRef] = useState<ValidatedInput | null>(null);
  const [emailField, onSetEmailInputInnerRef] = useState<TextInput | null>(null);
  const [passwordInput, onSetPasswordInputOuterRef] = useState<ValidatedInput | null>(null);
  const [passwordField, onSetPasswordInputInnerRef] = useState<TextInput | null>(null);

  useNewGoogleAccount();
  useOutcome(onSignUpActionResult, ({ isOk, humanMessage }) => {
    if (!isOk) emailInput?.onSetValidation({ isValid: false, message: humanMessage.text });
  });

  const onSubmit = () => {
    // A second press would register the person once more, and tell them that the address is taken.
    if (selectIsLoggingIn(store.getState())) return;
    const fullName = fullNameInput?.getValue() ?? "";
    const email = emailInput?.getValue() ?? "";
    const password = passwordInput?.getValue() ?? "";
    const isFilledIn =
      isValidFullName(fullName) && isValidEmail(email) && isValidPassword(password);
    if (isFilledIn && isAcceptingTerms) {
      const { firstName, lastName } = splitFullName(fullName);
      leaveField();
      store.dispatch(currentUserActions.onSignUp(email, password, firstName, lastName));
    }
    setTermsAndConditionsMessage(isAcceptingTerms ? null : termsNotAccepted);
  };

  return {
    isAcceptingTerms,
    termsAndConditionsMessage,
    onSetFullNameInputOuterRef,
    onSetEmailInputOuterRef,
    onSetEmailInputInnerRef,
    onSetPasswordInputOuterRef,
    onSetPasswordInputInnerRef,
    validateFullName: (text: string) => isValidFullName(text, true),
    validateEmail: (text: string) => isValidEmail(text, true),
    validatePassword: (text: string) => isValidPassword(text, true),
    onSubmitEditingFullNameInput: () => emailField?.focus(),
    onSubmitEditingEmailInput: () => passwordField?.focus(),
    onSubmitEditingPasswordInput: onSubmit,
    onSubmit,
    onGoToSignInPage: () => NavigationService.navigate(Routes.SIGN_IN),
    onSetIsAcceptingTerms: () => setIsAcceptingTerms(!isAcceptingTerms),
  };
}
