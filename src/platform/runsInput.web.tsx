import { useLayoutEffect, useRef } from "react";
import { ScrollView, StyleSheet, Text, TextInput } from "react-native";
import type { RunsInputProps } from "./runsInput";

/**
 * A browser's field has one look for all of its text, and does not grow. So a drawing of the text gives
 * the height, and the field lies over it without showing its own letters.
 */
export function RunsInput({ runs, cursor, style, ...props }: RunsInputProps) {
  const input = useRef<TextInput & HTMLTextAreaElement>(null);
  useLayoutEffect(() => {
    if (cursor) input.current?.setSelectionRange(cursor.place, cursor.place);
  }, [cursor]);
  return (
    <ScrollView style={styles.scroller}>
      <Text aria-hidden style={style}>
        {runs.map(({ text, highlightColor }, place) => (
          <Text key={place} style={highlightColor && [highlight, { color: highlightColor }]}>
            {text}
          </Text>
        ))}
        {endOfText}
      </Text>
      <TextInput
        {...props}
        ref={input}
        multiline
        value={runs.map(({ text }) => text).join("")}
        style={[style, styles.field, onlyCursor]}
      />
    </ScrollView>
  );
}

/** Gives height also to an empty last line. */
const endOfText = "\u200b";

/** Bold letters would be wider than those over which they lie. */
const highlight: object = { WebkitTextStroke: "0.5px" };
const onlyCursor: object = { color: "transparent", caretColor: "black" };

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  field: { position: "absolute", width: "100%", height: "100%", overflow: "hidden" },
});
