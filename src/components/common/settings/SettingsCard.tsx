import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface SettingsCardProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** Settings that belong together, on a light grey screen. */
export const SettingsCard = ({ title, children }: SettingsCardProps) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    padding: 4 * metrics.gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  title: {
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
