import type { Ref } from "react";
import { StyleSheet, type TextInputProps } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { touchHeight } from "@/components/common/touch";
import { TextInput } from "@/platform/textInput";

export interface BoxedInputProps extends TextInputProps {
  readonly ref?: Ref<TextInput> | undefined;
  /** Of the text that names the field, for TalkBack: it does not say the label of a filled one. */
  readonly "aria-labelledby"?: string;
  /** Makes the frame red. */
  readonly isRefused?: boolean;
}

/** A field with a frame around it. */
export const BoxedInput = ({ isRefused = false, style, ...props }: BoxedInputProps) => (
  <TextInput {...props} style={[styles.input, style, isRefused && styles.refused]} />
);

const styles = StyleSheet.create({
  input: {
    minHeight: touchHeight,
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
