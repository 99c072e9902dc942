import type { ReactNode } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { SelectionTickIcon } from "./icons";

interface ChoiceRowProps {
  readonly children: ReactNode;
  readonly isSelected: boolean;
  /** Whether the user may edit the space. If not, the tick is grey. */
  readonly isProjectEditable: boolean;
  readonly isDisabled?: boolean;
  readonly onPress: () => void;
}

/** Row for one of several choices, with a line below it. The selected choice has a tick. */
export const ChoiceRow = ({
  children,
  isSelected,
  isProjectEditable,
  isDisabled = !isProjectEditable,
  onPress,
}: ChoiceRowProps) => (
  <>
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={() => onPress()}
      style={styles.row}
    >
      {children}
      {isSelected && (
        <SelectionTickIcon
          color={isProjectEditable ? colors.brightBlueColor : colors.cloudyBlueColor}
        />
      )}
    </TouchableOpacity>
    <SettingsDivider fullWidth />
  </>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    minHeight: 9 * gridCellSize,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    paddingHorizontal: 3 * gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
});
