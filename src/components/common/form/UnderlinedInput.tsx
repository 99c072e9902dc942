import { StyleSheet, type TextInputProps } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { isIOS } from "@/platform/platformInfo";
import { TextInput } from "@/platform/textInput";

interface UnderlinedInputProps extends TextInputProps {
  readonly "aria-label": string;
  /** Colour of the line on Android. Null if the colour of the space is not loaded yet. */
  readonly color?: string | null | undefined;
}

/** Text field for a white background. It has a line below the text, but no border. */
export const UnderlinedInput = ({ color, style, ...props }: UnderlinedInputProps) => (
  <TextInput
    placeholderTextColor={colors.blueyGreyColor}
    {...props}
    style={[
      styles.input,
      { borderBottomColor: isIOS ? colors.silverColor : (color ?? colors.wisteriaColor) },
      style,
    ]}
  />
);

const styles = StyleSheet.create({
  input: {
    minHeight: minTouchHeight,
    paddingVertical: 2 * metrics.gridCellSize,
    borderBottomWidth: 1,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
  },
});
