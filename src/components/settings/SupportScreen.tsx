import { StyleSheet, View } from "react-native";
import { reportError } from "@/client/reportError";
import { Config } from "@/client/serviceContainer";
import { Button } from "@/components/common/Button";
import { openLink } from "@/components/common/openLink";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";

export const SupportScreen = () => (
  <View style={styles.screen}>
    <Text accessibilityRole="header" style={styles.title}>
      {i18n.t("Need support?")}
    </Text>
    <Button
      text={i18n.t("Contact us on Messeneger")}
      textStyle={styles.buttonText}
      onPress={openSupportPage}
    />
    <Button
      text={i18n.t("Write us an email")}
      textStyle={styles.buttonText}
      onPress={openSupportEmail}
    />
  </View>
);

function openSupportPage() {
  const { supportPageUrl } = Config;
  if (/^https:/i.test(supportPageUrl)) openLink(supportPageUrl);
  else reportError(new Error(`The support page has no secure address: ${supportPageUrl}`));
}

const openSupportEmail = () =>
  openLink(`mailto:${Config.supportEmail}?subject=${encodeURIComponent("[Mobile App]")}`);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    gap: 6 * gridCellSize,
    padding: 5 * gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
  title: { fontFamily: metrics.fontFamilyTwo, fontSize: metrics.largeFontSize },
  buttonText: { fontSize: metrics.headingFontSize },
});
