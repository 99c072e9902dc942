import { StyleSheet } from "react-native";
import { BoxedInput, type BoxedInputProps } from "@/components/common/form/BoxedInput";
import { colors } from "@/components/common/tokens/colors";

/** Text field for a modal. It has no visible label, so `aria-label` is required. */
export const ModalInput = (props: BoxedInputProps & { readonly "aria-label": string }) => (
  <BoxedInput autoCapitalize="none" autoCorrect={false} {...props} style={styles.input} />
);

const styles = StyleSheet.create({ input: { borderColor: colors.cloudyBlueColor } });
