import { StyleSheet, useWindowDimensions } from "react-native";
import { Routes } from "../../../client/routes";
import { NavigationService } from "../../../client/serviceContainer";
import { Picture } from "../../common/Picture";
import { Text } from "../../common/Text";
import { colors } from "../../common/tokens/colors";
import { imageAssets } from "../../common/tokens/imageAssets";
import { metrics } from "../../common/tokens/metrics";
import { AuthScreen } from "../form/AuthScreen";
import { AuthTopBar } from "../form/AuthTopBar";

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
