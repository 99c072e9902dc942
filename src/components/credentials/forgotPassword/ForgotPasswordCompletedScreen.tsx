/*
 * Tells the user to look for the password link and offers a way back to signing in. It sends
 * nothing and keeps no state: the address arrives as a prop and is only displayed. The form opens
 * this screen without waiting for the response, so the text appears before the outcome of the
 * request is known.
 */
import { StyleSheet } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { AppImage } from "@/components/common/AppImage";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { mascotSize } from "@/components/common/tokens/mascotSize";
import { metrics } from "@/components/common/tokens/metrics";
import { AuthScreen } from "@/components/credentials/form/AuthScreen";
import { AuthTopBar } from "@/components/credentials/form/AuthTopBar";

export const ForgotPasswordCompletedScreen = ({ userEmail }: { readonly userEmail: string }) => (
  <AuthScreen
    topBar={
      <AuthTopBar
        text="Go back to"
        buttonText="Sign in"
        onButtonClick={() => NavigationService.reset(Routes.SIGN_IN)}
      />
    }
  >
    <AppImage name={imageAssets.CHARACTER_30} style={styles.mascot} />
    <Text accessibilityRole="header" style={styles.heading}>
      Check your inbox
    </Text>
    <Text style={styles.text}>A link to change your password has been sent to {userEmail}</Text>
  </AuthScreen>
);

const { gridCellSize } = metrics;

/**
 * The mascot is square, and its side is at most 40 percent of the window width, measured when the
 * module loads: no more than 150 points for a width of 375.
 */
const styles = StyleSheet.create({
  mascot: {
    width: mascotSize,
    height: mascotSize,
    alignSelf: "center",
    marginVertical: 4 * gridCellSize,
  },
  heading: {
    marginBottom: 2 * gridCellSize,
    color: colors.darkGreyBlueColor,
    fontSize: metrics.largerFontSize,
    textAlign: "center",
  },
  text: { color: colors.blueGreyColor, textAlign: "center" },
});
