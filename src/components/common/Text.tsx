import { StyleSheet, Text as PlainText, type TextProps } from "react-native";
import { metrics } from "./tokens/metrics";

/** Every text of the app: in its default font, unless the style names another. */
export const Text = ({ style, ...props }: TextProps) => (
  <PlainText {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({ text: { fontFamily: metrics.defaultFontFamily } });
