import { useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { isValidEmail, isValidPassword } from "@/components/common/form/formValidators";
import { useFormField } from "@/components/common/form/useFormField";
import { useGoogleSignUpRedirect } from "@/components/credentials/providers/useGoogleSignUpRedirect";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { blurFocusedField } from "@/platform/keyboard";
import { resultCodes } from "@/store/results/createActionResult";
import { useSelector, useStore } from "@/store/views";

export type SignInProps = ReturnType<typeof useSignIn>;

export const withSignIn = (View: ComponentType<SignInProps>) =>
  function SignInForm() {
    return <View {...useSignIn()} />;
  };

const { onSignInActionResult, selectIsLoggingIn } = currentUserSelectors;

function useSignIn() {
  const store = useStore();
  const emailInput = useFormField(isValidEmail);
  const passwordInput = useFormField(isValidPassword);

  const latestOutcome = useSelector(onSignInActionResult);
  // Ignore an error from an earlier visit to this screen, because the form is empty again.
  const [earlierOutcome] = useState(latestOutcome);
  const outcome = latestOutcome === earlierOutcome ? null : latestOutcome;
  const isFetchError = outcome?.code === resultCodes.fetchError;

  useGoogleSignUpRedirect();

  return {
    isLoading: useSelector(selectIsLoggingIn) ?? false,
    /** Explains why the service has refused the sign-in. */
    humanMessage: outcome && !outcome.isOk && !isFetchError ? outcome.humanMessage : null,
    isFetchError,
    emailInput,
    passwordInput,
    onSubmit: () => {
      blurFocusedField();
      const email = emailInput.getValidText();
      const password = passwordInput.getValidText();
      if (!email || !password || selectIsLoggingIn(store.getState())) return;
      store.dispatch(currentUserActions.onSignIn(email, password));
    },
    onGoToSignUpPage: () => NavigationService.navigate(Routes.SIGN_UP),
    onGoToForgottenPassword: () => NavigationService.navigate(Routes.FORGOT_PASSWORD),
  };
}
