import { ScrollView, StyleSheet, View } from "react-native";
import { AppImage } from "@/components/common/AppImage";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { restartApp } from "@/platform/restart";

/** Error page that replaces the whole app. The user can only leave it by restarting the app. */
export const ErrorPage = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <View style={styles.top}>
      <Text allowFontScaling={false} style={styles.code}>
        500
      </Text>
      <AppImage name={imageAssets.CHARACTER_9} style={styles.mascot} />
    </View>
    <Text accessibilityRole="header" style={styles.title}>
      {i18n.t("Houston, we have a problem!")}
    </Text>
    <Text style={styles.text}>
      {i18n.t(
        "Sorry, the view you are looking for is temporaily not available. Our team is working on it. Meanwile take a tour through our app.",
      )}
    </Text>
    <TextButton
      text={i18n.t("Go to main page")}
      style={styles.button}
      onPress={() => void restartApp()}
    />
  </ScrollView>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  page: { height: "100%", backgroundColor: colors.whiteTwoColor },
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4 * gridCellSize,
    paddingVertical: 10 * gridCellSize,
  },
  top: { width: "100%", height: 36 * gridCellSize },
  code: {
    position: "absolute",
    top: -15 * gridCellSize,
    // Extend the text to the edges of the page, so that it stays on one line on small screens.
    right: -4 * gridCellSize,
    left: -4 * gridCellSize,
    color: colors.lightGreyColor,
    fontFamily: metrics.fontFamilyTwo,
    fontSize: 160,
    fontWeight: metrics.blackFontWeight,
    textAlign: "center",
  },
  mascot: { width: "100%", height: "100%" },
  title: {
    fontFamily: metrics.fontFamilyTwo,
    fontSize: metrics.largerFontSize,
    fontWeight: metrics.boldFontWeight,
    textAlign: "center",
  },
  text: {
    width: 71 * gridCellSize,
    maxWidth: "100%",
    marginVertical: 2 * gridCellSize,
    fontSize: metrics.normalFontSize,
    textAlign: "center",
  },
  button: {
    padding: 2 * gridCellSize,
    color: colors.purpleHeartColor,
    fontSize: metrics.normalFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
