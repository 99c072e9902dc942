import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface AuthButtonProps {
  readonly text: string;
  readonly onPress: () => void;
  readonly isDisabled?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Submits a form. Its text changes while that is under way, which is read aloud. */
export const AuthButton = ({ text, onPress, isDisabled = false, style }: AuthButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLiveRegion="polite"
    disabled={isDisabled}
    onPress={() => onPress()}
    style={[styles.button, isDisabled && styles.disabled, style]}
  >
    <Text style={styles.text}>{text}</Text>
  </TouchableOpacity>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  button: {
    width: "100%",
    height: 8 * gridCellSize,
    alignItems: "center",
    justifyContent: "center",
    // Also while it is disabled: else it would jump from under the finger.
    marginTop: 6 * gridCellSize,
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
