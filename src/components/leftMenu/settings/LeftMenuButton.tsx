import type { ReactElement } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";

interface LeftMenuButtonProps {
  readonly icon: ReactElement;
  readonly text: string;
  readonly onPress: () => void;
}

export const LeftMenuButton = ({ icon, text, onPress }: LeftMenuButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    hitSlop={getHitSlop(height)}
    onPress={() => onPress()}
    style={styles.row}
  >
    <View style={styles.icon}>{icon}</View>
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </TouchableOpacity>
);

const { gridCellSize } = metrics;
const height = 8 * gridCellSize;

const styles = StyleSheet.create({
  row: {
    height,
    flexDirection: "row",
    alignItems: "center",
    gap: 3 * gridCellSize,
    paddingHorizontal: 3 * gridCellSize,
  },
  /** The icons have different widths. Equal boxes align the texts beside them. */
  icon: { width: 4 * gridCellSize, alignItems: "center" },
  text: {
    flex: 1,
    color: colors.whiteTwoColor,
    fontSize: metrics.normalFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
