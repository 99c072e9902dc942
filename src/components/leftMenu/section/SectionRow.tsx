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

/** A space or conversation in the menu; the one that is open stands out. */
export const SectionRow = ({ isSelected, onPress, children }: SectionRowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    {...markOpen(isSelected)}
    onPress={() => onPress()}
    style={[styles.row, { height: useRowHeight() }, isSelected && styles.selected]}
  >
    {children}
  </TouchableOpacity>
);

/** Tells screen readers which row is open: phones know it as selected, browsers as current. */
const markOpen = (isOpen: boolean) => ({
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
