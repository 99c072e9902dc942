import { StyleSheet } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { AuthButton } from "@/components/common/form/AuthButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { AuthHeader } from "@/components/credentials/form/AuthHeader";
import { AuthScreen, FormFields } from "@/components/credentials/form/AuthScreen";
import { AuthTopBar } from "@/components/credentials/form/AuthTopBar";
import { EmailAndPasswordFields } from "@/components/credentials/form/EmailAndPasswordFields";
import { OrDivider } from "@/components/credentials/form/OrDivider";
import { OFFLINE_MESSAGE } from "@/components/credentials/messages";
import { AppleButton } from "@/components/credentials/providers/AppleButton";
import { GoogleButton } from "@/components/credentials/providers/GoogleButton";
import { isIOS } from "@/platform/platformInfo";
import { withSignIn, type SignInProps } from "./withSignIn";

const SignInView = ({
  isLoading,
  humanMessage,
  isFetchError,
  emailInput,
  passwordInput,
  onSubmit,
  onGoToSignUpPage,
  onGoToForgottenPassword,
}: SignInProps) => (
  <AuthScreen
    topBar={
      <AuthTopBar
        text="Don't have an account?"
        buttonText="Sign up"
        onButtonClick={onGoToSignUpPage}
      />
    }
  >
    <AuthHeader text="Sign in to Vendaro" />
    {isIOS && <AppleButton buttonType="signIn" />}
    <GoogleButton />
    <OrDivider />
    <FormFields>
      <EmailAndPasswordFields
        email={emailInput}
        password={passwordInput}
        textContentType="password"
        secondaryHeaderText="Forgot password?"
        onSecondaryHeaderClick={onGoToForgottenPassword}
        humanMessage={humanMessage}
        onSubmit={onSubmit}
      />
    </FormFields>
    {isFetchError && <AlertText style={styles.fetchError}>{OFFLINE_MESSAGE}</AlertText>}
    <AuthButton
      text={isLoading ? "Signing in..." : "Sign in"}
      isDisabled={isLoading}
      onPress={onSubmit}
    />
  </AuthScreen>
);

export const SignInScreen = withSignIn(SignInView);

const styles = StyleSheet.create({
  fetchError: {
    marginTop: 2 * metrics.gridCellSize,
    color: colors.coralPinkTwoColor,
    fontSize: metrics.smallFontSize,
  },
});
