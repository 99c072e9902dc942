import { StyleSheet } from "react-native";
import { platformInfo } from "../../../platform/platformInfo";
import { AlertText } from "../../common/AlertText";
import { colors } from "../../common/tokens/colors";
import { metrics } from "../../common/tokens/metrics";
import { AuthButton } from "../../common/form/AuthButton";
import { AuthHeader } from "../form/AuthHeader";
import { AuthScreen, Fields } from "../form/AuthScreen";
import { AuthTopBar } from "../form/AuthTopBar";
import { EmailAndPassword } from "../form/EmailAndPassword";
import { OrDivider } from "../form/OrDivider";
import { offline } from "../messages";
import { AppleButton } from "../providers/AppleButton";
import { GoogleButton } from "../providers/GoogleButton";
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
    {platformInfo && <AppleButton buttonType="signIn" />}
    <GoogleButton />
    <OrDivider />
    <Fields>
      <EmailAndPassword
        email={emailInput}
        password={passwordInput}
        textContentType="password"
        secondaryHeaderText="Forgot password?"
        onSecondaryHeaderClick={onGoToForgottenPassword}
        humanMessage={humanMessage}
        onSubmit={onSubmit}
      />
    </Fields>
    {isFetchError && <AlertText style={styles.fetchError}>{offline}</AlertText>}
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
