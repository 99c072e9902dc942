import { StyleSheet, TouchableOpacity, View } from "react-native";
import { PlusIcon, SearchIcon } from "@/components/common/icons/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight, getHitSlop } from "@/components/common/touchArea";
import { useRowHeight } from "./useRowHeight";

interface SectionHeaderProps {
  readonly title: string;
  readonly onPressTitle: () => void;
  /** Describes the plus button for screen readers. */
  readonly plusLabel: string;
  /** Without this callback, there is no plus button. */
  readonly onPressPlus?: (() => void) | undefined;
}

export const SectionHeader = ({
  title,
  onPressTitle,
  plusLabel,
  onPressPlus,
}: SectionHeaderProps) => (
  <View style={[styles.row, { height: useRowHeight() }]}>
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => onPressTitle()}
      style={styles.titleButton}
    >
      <SearchIcon />
      <Text style={styles.title}>{title}</Text>
    </TouchableOpacity>
    {onPressPlus && (
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={plusLabel}
        hitSlop={getHitSlop(plusSize)}
        onPress={() => onPressPlus()}
        style={styles.plusButton}
      >
        <PlusIcon />
      </TouchableOpacity>
    )}
  </View>
);

const { gridCellSize } = metrics;
const plusSize = 5 * gridCellSize;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 3 * gridCellSize,
  },
  titleButton: {
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
  title: {
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  plusButton: {
    width: plusSize,
    height: plusSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: plusSize / 2,
    backgroundColor: colors.blueGreyColor,
  },
});
