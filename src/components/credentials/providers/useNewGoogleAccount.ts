import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { SignInErrorCode } from "@/client/SignInErrorCode";
import { useOutcome } from "@/components/common/hooks/useOutcome";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";

/** Leads a person on to sign up whose Google account is new to the service. */
export const useNewGoogleAccount = (): void =>
  useOutcome(currentUserSelectors.onSignInWithGoogleAccountActionResult, ({ code }) => {
    if (code === SignInErrorCode.ACCOUNT_DOES_NOT_EXIST) {
      NavigationService.navigate(Routes.GOOGLE_SIGN_UP);
    }
  });
