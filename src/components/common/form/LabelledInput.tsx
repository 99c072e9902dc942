import { StyleSheet, type TextInputProps } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { growsWithText } from "@/platform/growingField";
import { BoxedInput } from "./BoxedInput";

interface LabelledInputProps extends TextInputProps {
  readonly label: string;
  /** Why the text is refused. */
  readonly message?: string | null;
}

/** A field on a card of settings. */
export const LabelledInput = ({ label, message, ...input }: LabelledInputProps) => (
  <>
    <FieldLabel>{label}</FieldLabel>
    <BoxedInput
      {...input}
      aria-label={label}
      isRefused={!!message}
      style={[input.multiline && growsWithText, input.editable === false && styles.disabled]}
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
  disabled: { color: colors.blueGreyColor },
  message: {
    marginTop: gridCellSize,
    color: colors.coralPinkTwoColor,
    fontSize: metrics.smallFontSize,
  },
});
