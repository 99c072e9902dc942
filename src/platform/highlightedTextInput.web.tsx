import { useLayoutEffect, useRef } from "react";
import { ScrollView, StyleSheet, Text, TextInput } from "react-native";
import type { HighlightedTextInputProps } from "./highlightedTextInput";

/**
 * Multiline text field that grows with its text and highlights parts of it. Browsers support
 * neither, so a formatted copy of the text lies beneath a text field with transparent letters.
 */
export function HighlightedTextInput({ runs, cursor, style, ...props }: HighlightedTextInputProps) {
  const input = useRef<TextInput & HTMLTextAreaElement>(null);
  useLayoutEffect(() => {
    if (cursor) input.current?.setSelectionRange(cursor.place, cursor.place);
  }, [cursor]);
  return (
    <ScrollView style={styles.scroller}>
      <Text aria-hidden style={style}>
        {runs.map(({ text, highlightColor }, place) => (
          <Text key={place} style={highlightColor && [highlightStyle, { color: highlightColor }]}>
            {text}
          </Text>
        ))}
        {zeroWidthSpace}
      </Text>
      <TextInput
        {...props}
        ref={input}
        multiline
        value={runs.map(({ text }) => text).join("")}
        style={[style, styles.field, cursorOnlyStyle]}
      />
    </ScrollView>
  );
}

/** Invisible character that gives an empty last line its height. */
const zeroWidthSpace = "\u200b";

/** Makes letters look bold, but not wider, so that they match the text field above them. */
const highlightStyle: object = { WebkitTextStroke: "0.5px" };
const cursorOnlyStyle: object = { color: "transparent", caretColor: "black" };

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  field: { position: "absolute", width: "100%", height: "100%", overflow: "hidden" },
});
