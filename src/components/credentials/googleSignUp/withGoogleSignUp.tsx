import { useEffect, useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useOutcomeEffect } from "@/components/common/hooks/useOutcomeEffect";
import { OFFLINE_MESSAGE, TERMS_NOT_ACCEPTED_MESSAGE } from "@/components/credentials/messages";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { asObject, text } from "@/store/records";
import { resultCodes } from "@/store/results/createActionResult";
import { useSelector, useStore } from "@/store/views";

export type GoogleSignUpProps = ReturnType<typeof useGoogleSignUp>;

export const withGoogleSignUp = (View: ComponentType<GoogleSignUpProps>) =>
  function GoogleSignUpForm() {
    return <View {...useGoogleSignUp()} />;
  };

const {
  onSignInWithGoogleAccountActionResult,
  onSignUpWithGoogleAccountActionResult,
  selectIsLoggingIn,
} = currentUserSelectors;

function useGoogleSignUp() {
  const store = useStore();
  const [isAcceptingTerms, setIsAcceptingTerms] = useState(false);
  const [message, setMessage] = useState<string | null>(null);

  // The Google account is in the result of the sign-in attempt that opened this screen.
  const signIn = useSelector(onSignInWithGoogleAccountActionResult);
  const { idToken, userProfile } = asObject(signIn?.data);
  const { displayName, avatar } = asObject(userProfile);

  const hasToken = Boolean(text(idToken));
  useEffect(() => {
    if (hasToken) return;
    NavigationService.pop(); // otherwise Back would lead to this screen
    NavigationService.navigate(Routes.SIGN_UP);
  }, [hasToken]);

  useOutcomeEffect(onSignUpWithGoogleAccountActionResult, ({ isOk, code, humanMessage }) => {
    if (!isOk) setMessage(code === resultCodes.fetchError ? OFFLINE_MESSAGE : humanMessage.text);
  });

  const onSubmit = () => {
    setMessage(isAcceptingTerms ? null : TERMS_NOT_ACCEPTED_MESSAGE);
    if (!isAcceptingTerms || selectIsLoggingIn(store.getState())) return;
    store.dispatch(currentUserActions.onSignUpWithGoogleAccount(text(idToken)));
  };

  return {
    fullName: text(displayName),
    avatar: text(avatar),
    message,
    isRegistering: useSelector(selectIsLoggingIn) ?? false,
    isAcceptingTerms,
    onSubmit,
    onSetIsAcceptingTerms: () => setIsAcceptingTerms(!isAcceptingTerms),
  };
}
