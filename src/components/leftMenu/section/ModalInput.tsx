import { StyleSheet, TextInput, type TextInputProps } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

/** A field of a modal that has no text beside it. */
export const ModalInput = (props: TextInputProps & { readonly "aria-label": string }) => (
  <TextInput autoCapitalize="none" autoCorrect={false} {...props} style={styles.input} />
);

const styles = StyleSheet.create({
  input: {
    padding: 2 * metrics.gridCellSize,
    borderWidth: 1,
    borderColor: colors.cloudyBlueColor,
    borderRadius: metrics.largeBorderRadius,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
  },
});
