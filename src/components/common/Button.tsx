import {
  StyleSheet,
  TouchableOpacity,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import { Text } from "./Text";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";
import { getHitSlop } from "./touchArea";

export interface ButtonProps {
  readonly text: string;
  readonly onPress: () => void;
  readonly isDisabled?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
}

/** Main button of a screen. Screen readers announce changes of its text. */
export const Button = ({ text, onPress, isDisabled = false, style, textStyle }: ButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLiveRegion="polite"
    disabled={isDisabled}
    hitSlop={getHitSlop(height)}
    onPress={() => onPress()}
    style={[styles.button, isDisabled && styles.disabled, style]}
  >
    <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.text, textStyle]}>
      {text}
    </Text>
  </TouchableOpacity>
);

const { gridCellSize } = metrics;
const height = 8 * gridCellSize;

const styles = StyleSheet.create({
  button: {
    height,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.wisteriaColor,
  },
  disabled: { backgroundColor: colors.cloudyBlueColor },
  text: {
    color: colors.whiteTwoColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
