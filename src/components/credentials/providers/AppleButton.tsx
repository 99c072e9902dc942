import { StyleSheet } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { ProviderButton } from "./ProviderButton";
import { useAppleSignIn, type AppleSignInProps } from "./useAppleSignIn";

interface AppleButtonProps extends AppleSignInProps {
  readonly isDisabled?: boolean;
}

/** Button for signing in with an Apple account. Use it only on iOS. */
export function AppleButton({ isDisabled = false, ...props }: AppleButtonProps) {
  const { buttonType, onAppleButtonPress } = useAppleSignIn(props);
  return (
    <ProviderButton
      logo={logo}
      logoSize={15}
      text={buttonType === "signIn" ? "Sign in with Apple" : "Sign up with Apple"}
      style={styles.button}
      textStyle={styles.text}
      isDisabled={isDisabled}
      onPress={() => void onAppleButtonPress()}
    />
  );
}

const logo: number = require("./apple_logo.png");

const styles = StyleSheet.create({
  button: { backgroundColor: colors.blackColor },
  text: { color: colors.whiteTwoColor, fontWeight: metrics.boldFontWeight },
});
