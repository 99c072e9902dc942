import { StyleSheet } from "react-native";
import { Button, type ButtonProps } from "@/components/common/Button";
import { metrics } from "@/components/common/tokens/metrics";

/** Submits a form, below its fields and as wide as they are. */
export const AuthButton = ({ style, ...props }: ButtonProps) => (
  <Button {...props} style={[styles.button, style]} />
);

const styles = StyleSheet.create({
  // Also while it is disabled: else it would jump from under the finger.
  button: { width: "100%", marginTop: 6 * metrics.gridCellSize },
});
