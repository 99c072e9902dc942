import { StyleSheet } from "react-native";
import { Button, type ButtonProps } from "@/components/common/Button";
import { metrics } from "@/components/common/tokens/metrics";

/** Submit button below the fields of a form. The button is as wide as the fields. */
export const AuthButton = ({ style, ...props }: ButtonProps) => (
  <Button {...props} style={[styles.button, style]} />
);

const styles = StyleSheet.create({
  button: { width: "100%", marginTop: 6 * metrics.gridCellSize },
});
