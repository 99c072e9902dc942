import { StyleSheet, TouchableOpacity, View } from "react-native";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";
import { getHitSlop } from "./touchArea";

interface RadioButtonProps {
  readonly isSelected: boolean;
  readonly onPress: () => void;
  readonly isDisabled?: boolean;
  /** Name for screen readers. Pass the text that is visible beside the radio button. */
  readonly label?: string;
}

export const RadioButton = ({
  isSelected,
  onPress,
  isDisabled = false,
  label,
}: RadioButtonProps) => (
  <TouchableOpacity
    accessibilityRole="radio"
    aria-checked={isSelected}
    aria-label={label}
    disabled={isDisabled}
    hitSlop={getHitSlop(size)}
    onPress={() => onPress()}
    style={[styles.ring, isSelected && styles.selected, isDisabled && styles.disabled]}
  >
    {isSelected && <View style={styles.dot} />}
  </TouchableOpacity>
);

const size = 4 * metrics.gridCellSize;
const dotSize = size / 2;

const styles = StyleSheet.create({
  ring: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: metrics.defaultBorderWidth,
    borderColor: colors.cloudyBlueColor,
    borderRadius: size / 2,
  },
  selected: { borderColor: colors.wisteriaColor },
  disabled: { opacity: metrics.deactivatedOpacity },
  dot: {
    width: dotSize,
    height: dotSize,
    borderRadius: dotSize / 2,
    backgroundColor: colors.wisteriaColor,
  },
});
