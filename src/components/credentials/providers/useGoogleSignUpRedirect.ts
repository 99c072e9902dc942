import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { SignInErrorCode } from "@/client/SignInErrorCode";
import { useOutcomeEffect } from "@/components/common/hooks/useOutcomeEffect";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";

/** Opens the sign-up screen after a sign-in with a Google account that is not registered yet. */
export const useGoogleSignUpRedirect = (): void =>
  useOutcomeEffect(currentUserSelectors.onSignInWithGoogleAccountActionResult, ({ code }) => {
    if (code === SignInErrorCode.ACCOUNT_DOES_NOT_EXIST) {
      NavigationService.navigate(Routes.GOOGLE_SIGN_UP);
    }
  });
