import { StyleSheet, useWindowDimensions } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { Picture } from "@/components/common/Picture";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { metrics } from "@/components/common/tokens/metrics";
import { AuthScreen } from "@/components/credentials/form/AuthScreen";
import { AuthTopBar } from "@/components/credentials/form/AuthTopBar";

export function ForgotPasswordCompletedScreen({ userEmail }: { readonly userEmail: string }) {
  const { width } = useWindowDimensions();
  const side = Math.min(0.4 * width, 50 * gridCellSize);
  return (
    <AuthScreen
      topBar={
        <AuthTopBar
          text="Go back to"
          buttonText="Sign in"
          onButtonClick={() => NavigationService.reset(Routes.SIGN_IN)}
        />
      }
    >
      <Picture
        name={imageAssets.CHARACTER_30}
        style={[styles.picture, { width: side, height: side }]}
      />
      <Text accessibilityRole="header" style={styles.heading}>
        Check your inbox
      </Text>
      <Text style={styles.text}>A link to change your password has been sent to {userEmail}</Text>
    </AuthScreen>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  picture: { alignSelf: "center", marginVertical: 4 * gridCellSize },
  heading: {
    marginBottom: 2 * gridCellSize,
    color: colors.darkGreyBlueColor,
    fontSize: metrics.largerFontSize,
    textAlign: "center",
  },
  text: { color: colors.blueGreyColor, textAlign: "center" },
});
