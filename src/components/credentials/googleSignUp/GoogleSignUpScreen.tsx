import { StyleSheet, View } from "react-native";
import { AuthButton } from "@/components/common/form/AuthButton";
import { Image } from "@/components/common/Image";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { AuthScreen } from "@/components/credentials/form/AuthScreen";
import { TermsAndConditions } from "@/components/credentials/signUp/TermsAndConditions";
import { withGoogleSignUp, type GoogleSignUpProps } from "./withGoogleSignUp";

const GoogleSignUpView = ({
  fullName = "",
  avatar,
  message,
  isRegistering,
  isAcceptingTerms,
  onSubmit,
  onSetIsAcceptingTerms,
}: GoogleSignUpProps) => (
  <AuthScreen>
    <View style={styles.greeting}>
      {avatar ? <Image source={avatar} accessibilityLabel="" style={styles.photo} /> : null}
      <Text accessibilityRole="header" style={styles.name}>
        Hello {fullName}
      </Text>
    </View>
    <Text style={styles.explanation}>
      You're almost ready to explore Vendaro. Confirm that you agree to our terms and conditions and
      privacy policy and you're ready to go.
    </Text>
    <TermsAndConditions
      isAcceptingTerms={isAcceptingTerms}
      message={message}
      onSetIsAcceptingTerms={onSetIsAcceptingTerms}
    />
    <AuthButton
      text={isRegistering ? "Signing up..." : "Sign up"}
      isDisabled={isRegistering}
      onPress={onSubmit}
    />
  </AuthScreen>
);

export const GoogleSignUpScreen = withGoogleSignUp(GoogleSignUpView);

const { gridCellSize } = metrics;
const photoSize = 8 * gridCellSize;

const styles = StyleSheet.create({
  greeting: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 2 * gridCellSize,
    marginVertical: 4 * gridCellSize,
  },
  photo: { width: photoSize, height: photoSize, borderRadius: photoSize / 2 },
  name: {
    flexShrink: 1,
    minWidth: 0, // otherwise a browser does not wrap long names
    color: colors.darkGreyBlueColor,
    fontSize: metrics.largerFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  explanation: { color: colors.blueGreyColor },
});
