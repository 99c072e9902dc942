import { useState, type ComponentType } from "react";
import type { TextInput } from "react-native";
import { Routes } from "../../../client/routes";
import { NavigationService } from "../../../client/serviceContainer";
import { currentUserActions } from "../../../models/accounts/currentUser/actions";
import { currentUserSelectors } from "../../../models/accounts/currentUser/selectors";
import { leaveField } from "../../../platform/keyboard";
import { resultCodes } from "../../../store/results/createActionResult";
import { useSelector, useStore } from "../../../store/views";
import type { ValidatedInput } from "../form/withInputValidation";
import { isValidEmail, isValidPassword } from "../formValidators";
import { useNewGoogleAccount } from "../providers/useNewGoogleAccount";

export type SignInProps = ReturnType<typeof useSignIn>;

export const withSignIn = (View: ComponentType<SignInProps>) =>
  function SignInForm() {
    return <View {...useSignIn()} />;
  };

const { onSignInActionResult, selectIsLoggingIn } = currentUserSelectors;

function useSignIn() {
  const store = useStore();
  const [emailInput, onSetEmailInputOuterRef] = useState<ValidatedInput | null>(null);
  const [passwordInput, onSetPasswordInputOuterRef] = useState<ValidatedInput | null>(null);
  const [passwordField, onSetPasswordInputInnerRef] = useState<TextInput | null>(null);
  const outcome = useSelector(onSignInActionResult);
  const isFetchError = outcome?.code === resultCodes.fetchError;

  useNewGoogleAccount();

  const onSubmit = () => {
    const email = emailInput?.getValue() ?? "";
    const password = passwordInput?.getValue() ?? "";
    if (!isValidEmail(email) || !isValidPassword(password)) return;
    if (selectIsLoggingIn(store.getState())) return;
    leaveField();
    store.dispatch(currentUserActions.onSignIn(email, password));
  };

  return {
    isLoading: useSelector(selectIsLoggingIn) ?? false,
    /** Why the service has refused the person. */
    genericHumanMessageModel:
      outcome && !outcome.isOk && !isFetchError ? outcome.humanMessage : null,
    isFetchError,
    onSetEmailInputOuterRef,
    onSetPasswordInputOuterRef,
    onSetPasswordInputInnerRef,
    validateEmail: (text: string) => isValidEmail(text, true),
    validatePassword: (text: string) => isValidPassword(text, true),
    onSubmitEditingEmailInput: () => passwordField?.focus(),
    onSubmitEditingPasswordInput: onSubmit,
    onSubmit,
    onGoToSignUpPage: () => NavigationService.navigate(Routes.SIGN_UP),
    onGoToForgottenPassword: () => NavigationService.navigate(Routes.FORGOT_PASSWORD),
  };
}
