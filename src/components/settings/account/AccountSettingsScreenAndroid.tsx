import { StyleSheet, View } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";

const { navigate } = NavigationService;

export const AccountSettingsScreenAndroid = () => (
  <View style={styles.screen}>
    <TextButton
      text={i18n.t("Profile settings")}
      style={styles.button}
      onPress={() => navigate(Routes.PROFILE)}
    />
    <TextButton
      text={i18n.t("Notification settings")}
      style={styles.button}
      onPress={() => navigate(Routes.NOTIFICATION_SETTINGS)}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    gap: 2 * metrics.gridCellSize,
    padding: 2 * metrics.gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
  button: { color: colors.darkGreyBlueColor, fontSize: metrics.headingFontSize },
});
