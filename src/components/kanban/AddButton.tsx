import { StyleSheet, TouchableOpacity, View } from "react-native";
import { PlusSvgIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";

interface AddButtonProps {
  readonly text: string;
  readonly onPress: () => void;
}

/** Button below the cards of a list, or after the last list of a board. */
export const AddButton = ({ text, onPress }: AddButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    hitSlop={getHitSlop(height)}
    onPress={() => onPress()}
    style={styles.row}
  >
    <View style={styles.badge}>
      <PlusSvgIcon svgProps={{ width: 10, height: 10 }} currentColor={colors.whiteTwoColor} />
    </View>
    <Text style={styles.text}>{text}</Text>
  </TouchableOpacity>
);

const { gridCellSize } = metrics;
const height = 8 * gridCellSize;
const badgeSize = 4 * gridCellSize;

const styles = StyleSheet.create({
  row: {
    height,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
  },
  badge: {
    width: badgeSize,
    height: badgeSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: badgeSize / 2,
    backgroundColor: colors.blueGreyColor,
  },
  text: { color: colors.blueGreyColor, fontSize: metrics.mediumFontSize },
});
