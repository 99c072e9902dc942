import { StyleSheet, TextInput, type TextInputProps } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { touchHeight } from "@/components/common/touch";
import { growsWithText } from "@/platform/growingField";

interface LabelledInputProps extends TextInputProps {
  readonly label: string;
  /** Why the text is refused. */
  readonly message?: string | null;
}

/** A field on a card of settings. */
export const LabelledInput = ({ label, message, ...input }: LabelledInputProps) => (
  <>
    <FieldLabel>{label}</FieldLabel>
    <TextInput
      {...input}
      aria-label={label}
      style={[
        styles.input,
        input.multiline && growsWithText,
        message && styles.refused,
        input.editable === false && styles.disabled,
      ]}
    />
    {message ? <AlertText style={styles.message}>{message}</AlertText> : null}
  </>
);

export const FieldLabel = ({ children }: { readonly children: string }) => (
  <Text style={styles.label}>{children}</Text>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  label: {
    marginTop: 4 * gridCellSize,
    marginBottom: gridCellSize,
    color: colors.blueGreyColor,
    fontSize: metrics.normalFontSize,
  },
  input: {
    minHeight: touchHeight,
    padding: 2 * gridCellSize,
    borderWidth: 1,
    borderColor: colors.whiteColor,
    borderRadius: metrics.largeBorderRadius,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
  },
  refused: { borderColor: colors.coralPinkTwoColor },
  disabled: { color: colors.blueGreyColor },
  message: {
    marginTop: gridCellSize,
    color: colors.coralPinkTwoColor,
    fontSize: metrics.smallFontSize,
  },
});
