import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Text } from "./Text";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";
import { getHitSlop } from "./touchArea";

interface NumberStepperProps {
  readonly value: number;
  readonly increment: () => void;
  readonly decrement: () => void;
}

/** Shows a number between a minus and a plus button. The parent component must limit the range. */
export const NumberStepper = ({ value, increment, decrement }: NumberStepperProps) => (
  <View style={styles.row}>
    <StepButton glyph="−" label="Decrease" onPress={decrement} style={styles.left} />
    <View style={styles.box}>
      <Text accessibilityLiveRegion="polite" style={styles.value}>
        {value}
      </Text>
    </View>
    <StepButton glyph="+" label="Increase" onPress={increment} style={styles.right} />
  </View>
);

interface StepButtonProps {
  readonly glyph: string;
  readonly label: string;
  readonly onPress: () => void;
  readonly style: object;
}

const StepButton = ({ glyph, label, onPress, style }: StepButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={label}
    hitSlop={getHitSlop(size)}
    onPress={() => onPress()}
    style={[styles.step, style]}
  >
    <Text style={styles.glyph}>{glyph}</Text>
  </TouchableOpacity>
);

const { gridCellSize, largeBorderRadius, largeFontSize, mediumFontSize } = metrics;
const size = 8 * gridCellSize;

const styles = StyleSheet.create({
  row: { height: size, flexDirection: "row" },
  step: {
    width: size,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.bahamaBlueColor,
  },
  left: { borderTopLeftRadius: largeBorderRadius, borderBottomLeftRadius: largeBorderRadius },
  right: { borderTopRightRadius: largeBorderRadius, borderBottomRightRadius: largeBorderRadius },
  glyph: { color: colors.whiteTwoColor, fontSize: largeFontSize },
  box: {
    minWidth: 10 * gridCellSize,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: gridCellSize,
    borderColor: colors.bahamaBlueColor,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  value: { fontSize: mediumFontSize },
});
