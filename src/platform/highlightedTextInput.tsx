import { useEffect, useLayoutEffect, useRef } from "react";
import { StyleSheet, Text, type TextInputProps } from "react-native";
import { TextInput } from "./textInput";

/** Part of a text in which all letters have the same format. */
interface TextRun {
  readonly text: string;
  /** Text colour of a highlighted part. Undefined for normal text. */
  readonly highlightColor?: string | undefined;
}

export interface HighlightedTextInputProps extends Pick<
  TextInputProps,
  "aria-label" | "placeholder" | "placeholderTextColor" | "onChangeText" | "style"
> {
  readonly runs: readonly TextRun[];
  /** Moves the cursor to the position `place` each time this is a new object. */
  readonly cursor?: { readonly place: number } | undefined;
}

const TEXT_UPDATE_DELAY_MS = 50;

/** Multiline text field that grows with its text and can highlight parts of it. */
export function HighlightedTextInput({
  runs,
  cursor,
  onChangeText,
  style,
  ...props
}: HighlightedTextInputProps) {
  const input = useRef<TextInput>(null);
  const isEmpty = runs.every(({ text }) => !text);
  const reportedText = useRef("");
  // Use a layout effect: a later effect could clear text that the user has typed since the render.
  useLayoutEffect(() => {
    // React Native sees no change if the text was empty at the last render and is empty again.
    // Clear what the user has typed in between, because it would stay in the field.
    if (isEmpty && reportedText.current) input.current?.clear();
    reportedText.current = "";
  });
  useEffect(() => {
    if (!cursor) return;
    const { place } = cursor;
    // Android moves the cursor before it updates the text, so wait until the new text is shown.
    const timer = setTimeout(() => input.current?.setSelection(place, place), TEXT_UPDATE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [cursor]);
  return (
    <TextInput
      {...props}
      ref={input}
      onChangeText={(text) => {
        reportedText.current = text;
        onChangeText?.(text);
      }}
      multiline
      style={[style, styles.field]}
    >
      {runs.map(({ text, highlightColor }, place) => (
        <Text key={place} style={highlightColor && [styles.highlight, { color: highlightColor }]}>
          {text}
        </Text>
      ))}
    </TextInput>
  );
}

const styles = StyleSheet.create({
  /** Lets long text scroll. Otherwise, the field would grow beyond the available space. */
  field: { flexShrink: 1 },
  highlight: { fontWeight: "bold" },
});
