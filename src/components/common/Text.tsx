import { Children, type ReactNode } from "react";
import { StyleSheet, Text as PlainText, type TextProps } from "react-native";
import { limitCombiningMarks } from "@/i18n/limitCombiningMarks";
import { metrics } from "./tokens/metrics";

/** Replaces React Native's `Text` in the app, to set the default font. */
export const Text = ({ style, children, ...props }: TextProps) => (
  <PlainText {...props} style={[styles.text, style]}>
    {limitAccents(children)}
  </PlainText>
);

function limitAccents(children: ReactNode): ReactNode {
  if (typeof children === "string") return limitCombiningMarks(children);
  return Array.isArray(children) ? Children.map(children, limitAccents) : children;
}

const styles = StyleSheet.create({ text: { fontFamily: metrics.defaultFontFamily } });
