import { Children, type ReactNode } from "react";
import { StyleSheet, Text as PlainText, type TextProps } from "react-native";
import { withFewMarks } from "@/i18n/marks";
import { metrics } from "./tokens/metrics";

/** Replaces React Native's `Text` in the app, to set the default font. */
export const Text = ({ style, children, ...props }: TextProps) => (
  <PlainText {...props} style={[styles.text, style]}>
    {drawable(children)}
  </PlainText>
);

function drawable(children: ReactNode): ReactNode {
  if (typeof children === "string") return withFewMarks(children);
  return Array.isArray(children) ? Children.map(children, drawable) : children;
}

const styles = StyleSheet.create({ text: { fontFamily: metrics.defaultFontFamily } });
