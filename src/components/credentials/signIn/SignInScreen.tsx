import { StyleSheet } from "react-native";
import { platformInfo } from "../../../platform/platformInfo";
import { Text } from "../../common/Text";
import { colors } from "../../common/tokens/colors";
import { metrics } from "../../common/tokens/metrics";
import { AuthButton } from "../form/AuthButton";
import { AuthHeader } from "../form/AuthHeader";
import { AuthScreen, Fields } from "../form/AuthScreen";
import { AuthTopBar } from "../form/AuthTopBar";
import { CredentialsInput } from "../form/CredentialsInput";
import { OrDivider } from "../form/OrDivider";
import { offline } from "../messages";
import { AppleButton } from "../providers/AppleButton";
import { GoogleButton } from "../providers/GoogleButton";
import { withSignIn, type SignInProps } from "./withSignIn";

const SignInView = ({
  isLoading,
  genericHumanMessageModel,
  isFetchError,
  onSetEmailInputOuterRef,
  onSetPasswordInputOuterRef,
  onSetPasswordInputInnerRef,
  validateEmail,
  validatePassword,
  onSubmitEditingEmailInput,
  onSubmitEditingPasswordInput,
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
      <CredentialsInput
        outerRef={onSetEmailInputOuterRef}
        primaryHeaderText="Email:"
        placeholder="jane.smith@vendaro.test"
        textContentType="emailAddress"
        keyboardType="email-address"
        validator={validateEmail}
        onSubmitEditing={onSubmitEditingEmailInput}
      />
      <CredentialsInput
        outerRef={onSetPasswordInputOuterRef}
        innerRef={onSetPasswordInputInnerRef}
        primaryHeaderText="Password:"
        secondaryHeaderText="Forgot password?"
        onSecondaryHeaderClick={onGoToForgottenPassword}
        placeholder="password"
        textContentType="password"
        secureTextEntry
        validator={validatePassword}
        humanMessage={genericHumanMessageModel}
        onSubmitEditing={onSubmitEditingPasswordInput}
      />
    </Fields>
    {isFetchError && (
      <Text accessibilityRole="alert" style={styles.fetchError}>
        {offline}
      </Text>
    )}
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
