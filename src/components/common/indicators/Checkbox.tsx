import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from "react-native";
import { TickIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";

interface CheckboxProps {
  /** Name for screen readers. Pass the text that is visible beside the checkbox. */
  readonly label: string;
  readonly isChecked?: boolean;
  /** Null if the colour is not loaded yet. */
  readonly color?: string | null;
  readonly onPress: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

export function Checkbox({ label, isChecked = false, color, onPress, style }: CheckboxProps) {
  const borderColor = color ?? colors.wisteriaColor;
  const backgroundColor = isChecked ? borderColor : "transparent";
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-label={label}
      aria-checked={isChecked}
      hitSlop={getHitSlop(size)}
      onPress={() => onPress()}
      style={[styles.box, { borderColor, backgroundColor }, style]}
    >
      {isChecked && <TickIcon style={styles.tick} />}
    </TouchableOpacity>
  );
}

const size = 6 * metrics.gridCellSize;

const styles = StyleSheet.create({
  box: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: metrics.defaultBorderRadius,
  },
  tick: { width: 3 * metrics.gridCellSize, height: 3 * metrics.gridCellSize },
});
