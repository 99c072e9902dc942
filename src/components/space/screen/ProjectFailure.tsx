import { StyleSheet, View } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";

interface ProjectFailureProps {
  readonly text: string;
}

/** Says why there is nothing to open, and leads away. */
export const ProjectFailure = ({ text }: ProjectFailureProps) => (
  <View style={styles.screen}>
    <Text style={styles.text}>{text}</Text>
    <TextButton
      text={i18n.t("Go to main page")}
      style={styles.button}
      onPress={() => NavigationService.reset(Routes.PROJECT_LOADER)}
    />
  </View>
);

const { gridCellSize, mediumFontSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", padding: 4 * gridCellSize },
  text: { color: colors.blueGreyColor, fontSize: mediumFontSize, textAlign: "center" },
  button: { padding: 3 * gridCellSize, color: colors.wisteriaColor, fontSize: mediumFontSize },
});
