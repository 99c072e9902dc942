import { useId } from "react";
import { StyleSheet, type TextInputProps } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { autoGrowStyle } from "@/platform/autoGrowStyle";
import { BoxedInput } from "./BoxedInput";

interface LabelledInputProps extends TextInputProps {
  readonly label: string;
  /** Explains why the text is invalid. */
  readonly message?: string | null;
}

export function LabelledInput({ label, message, ...input }: LabelledInputProps) {
  const labelId = useId();
  return (
    <>
      <FieldLabel id={labelId}>{label}</FieldLabel>
      <BoxedInput
        {...input}
        aria-label={label}
        aria-labelledby={labelId}
        isInvalid={!!message}
        style={[input.multiline && autoGrowStyle, input.editable === false && styles.disabled]}
      />
      {message ? <AlertText style={styles.message}>{message}</AlertText> : null}
    </>
  );
}

interface FieldLabelProps {
  readonly id?: string;
  readonly children: string;
}

export const FieldLabel = ({ id, children }: FieldLabelProps) => (
  <Text id={id} style={styles.label}>
    {children}
  </Text>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  label: {
    marginTop: 4 * gridCellSize,
    marginBottom: gridCellSize,
    color: colors.blueGreyColor,
    fontSize: metrics.normalFontSize,
  },
  disabled: { color: colors.blueGreyColor },
  message: {
    marginTop: gridCellSize,
    color: colors.coralPinkTwoColor,
    fontSize: metrics.smallFontSize,
  },
});
