/*
 * Asks for an email address and requests a link for changing the password. The hook creates the
 * field and the handlers, the wrapper passes them on as props, and the view only displays them. A
 * valid submission dispatches the request and then moves on to the confirmation screen.
 */
import type { ComponentType } from "react";
import { StyleSheet } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { AuthButton } from "@/components/common/form/AuthButton";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import { isValidEmail } from "@/components/common/form/formValidators";
import { useFormField } from "@/components/common/form/useFormField";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { AuthHeader } from "@/components/credentials/form/AuthHeader";
import { AuthScreen } from "@/components/credentials/form/AuthScreen";
import { AuthTopBar } from "@/components/credentials/form/AuthTopBar";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { blurFocusedField } from "@/platform/keyboard";
import { useDispatch } from "@/store/views";

/**
 * Derived from the hook, so that whatever the hook returns is known to the view without a second
 * declaration.
 */
type ForgotPasswordProps = ReturnType<typeof useForgotPassword>;

interface ForgotPasswordParams {
  /** Email address from the last attempt, if the link could not be sent. */
  readonly userEmail?: string | undefined;
}

/**
 * Connects the screen's parameter to the hook and the hook to the view. Call it at module level
 * only: during a render it would create a new component type each time, and React would remount
 * the form and lose its state.
 */
const withForgotPassword = (View: ComponentType<ForgotPasswordProps>) =>
  function ForgotPasswordForm({ userEmail }: ForgotPasswordParams) {
    return <View {...useForgotPassword(userEmail)} />;
  };

function useForgotPassword(lastEmail: string | undefined) {
  const dispatch = useDispatch();
  const emailInput = useFormField(isValidEmail, lastEmail);
  return {
    emailInput,
    onSubmit: () => {
      // Gives up the focus before the address is checked, so this happens after a rejected
      // submission too.
      blurFocusedField();
      const userEmail = emailInput.getValidText();
      // Without a valid address, nothing is sent and the form stays open.
      if (!userEmail) return;
      // The request and the next screen get the same validated address, so the confirmation names
      // the one that was used.
      dispatch(currentUserActions.onSendEmailWithPasswordChangeLink(userEmail));
      // Don't wait for the response. After a failure, the app opens this form again.
      NavigationService.reset(Routes.FORGOT_PASSWORD_COMPLETED, { userEmail });
    },
    onGoToSignInPage: () => NavigationService.navigate(Routes.SIGN_IN),
  };
}

/**
 * The keyboard's submit key and the button share `onSubmit`, so both go through the same check.
 * `inputProps` is spread first, so the props written after it win if a name occurs twice.
 */
const ForgotPasswordView = ({ emailInput, onSubmit, onGoToSignInPage }: ForgotPasswordProps) => (
  <AuthScreen
    topBar={<AuthTopBar text="Go back to" buttonText="Sign in" onButtonClick={onGoToSignInPage} />}
  >
    <AuthHeader text="Forgotten password" />
    <Text style={styles.explanation}>
      Enter your email adress below and we’ll send you a link to reset your password.
    </Text>
    <CredentialsInput
      {...emailInput.inputProps}
      primaryHeaderText="Email:"
      placeholder="jane.smith@vendaro.test"
      onSubmitEditing={onSubmit}
    />
    <AuthButton text="Send link" onPress={onSubmit} />
  </AuthScreen>
);

export const ForgotPasswordScreen = withForgotPassword(ForgotPasswordView);

const styles = StyleSheet.create({
  explanation: { marginBottom: 4 * metrics.gridCellSize, color: colors.blueGreyColor },
});
