import type { Ref } from "react";
import { StyleSheet, type TextInputProps } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { TextInput } from "@/platform/textInput";

export interface BoxedInputProps extends TextInputProps {
  readonly ref?: Ref<TextInput> | undefined;
  /** ID of the visible label. In a filled field, Android's screen reader ignores `aria-label`. */
  readonly "aria-labelledby"?: string;
  /** Whether the text is invalid. The border is then red. */
  readonly isInvalid?: boolean;
}

export const BoxedInput = ({ isInvalid = false, style, ...props }: BoxedInputProps) => (
  <TextInput {...props} style={[styles.input, style, isInvalid && styles.refused]} />
);

const styles = StyleSheet.create({
  input: {
    minHeight: minTouchHeight,
    padding: 2 * metrics.gridCellSize,
    borderWidth: 1,
    borderColor: colors.whiteColor,
    borderRadius: metrics.largeBorderRadius,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
  },
  refused: { borderColor: colors.coralPinkTwoColor },
});
