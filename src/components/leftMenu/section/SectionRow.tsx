import type { ReactNode } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useRowHeight } from "./useRowHeight";

interface SectionRowProps {
  readonly isSelected: boolean;
  readonly onPress: () => void;
  readonly children: ReactNode;
}

/** Row for a space or a conversation. The row of the open one is highlighted. */
export const SectionRow = ({ isSelected, onPress, children }: SectionRowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    {...getRowAccessibilityProps(isSelected)}
    onPress={() => onPress()}
    style={[styles.row, { height: useRowHeight() }, isSelected && styles.selected]}
  >
    {children}
  </TouchableOpacity>
);

/** Marks the open row for screen readers: "selected" on iOS and Android, "current" in a browser. */
const getRowAccessibilityProps = (isOpen: boolean) => ({
  accessibilityState: { selected: isOpen },
  "aria-current": isOpen,
});

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    marginHorizontal: gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
  },
  selected: {
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.darkBlueGreyColor,
  },
});
