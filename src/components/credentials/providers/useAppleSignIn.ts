import { isDevelopment } from "@/client/isDevelopment";
import { reportError } from "@/client/reportError";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { getAppleName } from "@/models/accounts/currentUser/storedAppleName";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { isAppleAccountAuthorized, requestAppleAccount } from "@/platform/appleSignIn";
import { useDispatch } from "@/store/views";
import { useFailureAlert } from "./useFailureAlert";

export interface AppleSignInProps {
  readonly buttonType: "signIn" | "signUp";
}

export function useAppleSignIn({ buttonType }: AppleSignInProps) {
  const dispatch = useDispatch();
  useFailureAlert(currentUserSelectors.onSignInWithAppleAccountActionResult);
  useFailureAlert(currentUserSelectors.onSignUpWithAppleAccountActionResult);

  const { onSignInWithAppleAccount, onSignUpWithAppleAccount } = currentUserActions;
  const enter = buttonType === "signIn" ? onSignInWithAppleAccount : onSignUpWithAppleAccount;

  const onAppleButtonPress = async () => {
    try {
      const account = await requestAppleAccount();
      const { firstName, lastName } = await getAppleName(account);
      // Skip this check in development, because it does not work in the iOS simulator.
      if (!isDevelopment && !(await isAppleAccountAuthorized(account.user))) {
        throw new Error("User not authorized with Apple");
      }
      dispatch(enter(account.identityToken, firstName, lastName));
    } catch (error) {
      // The error may also mean that the user has closed Apple's dialog.
      reportError(error);
    }
  };

  return { buttonType, onAppleButtonPress };
}
