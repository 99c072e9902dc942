import { StyleSheet, type TextInputProps } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { touchHeight } from "@/components/common/touch";
import { isIPhone } from "@/platform/platformInfo";
import { TextInput } from "@/platform/textInput";

interface UnderlinedInputProps extends TextInputProps {
  readonly "aria-label": string;
  /** Of the line on Android: that of the space; null is one that is not known yet. */
  readonly color?: string | null | undefined;
}

/** A field on a white ground, with nothing but a line below its text. */
export const UnderlinedInput = ({ color, style, ...props }: UnderlinedInputProps) => (
  <TextInput
    placeholderTextColor={colors.blueyGreyColor}
    {...props}
    style={[
      styles.input,
      { borderBottomColor: isIPhone ? colors.silverColor : (color ?? colors.wisteriaColor) },
      style,
    ]}
  />
);

const styles = StyleSheet.create({
  input: {
    minHeight: touchHeight,
    paddingVertical: 2 * metrics.gridCellSize,
    borderBottomWidth: 1,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
  },
});
