import { useEffect, useLayoutEffect, useRef } from "react";
import { StyleSheet, Text, type TextInputProps } from "react-native";
import { TextInput } from "./textInput";

/** A piece of a text in one look. */
interface TextRun {
  readonly text: string;
  /** Sets the run off from the others. */
  readonly highlightColor?: string | undefined;
}

export interface RunsInputProps extends Pick<
  TextInputProps,
  "aria-label" | "placeholder" | "placeholderTextColor" | "onChangeText" | "style"
> {
  readonly runs: readonly TextRun[];
  /** A new one moves the cursor to its place. */
  readonly cursor?: { readonly place: number } | undefined;
}

const TIME_TO_DRAW = 50;

/** A field for several lines that grows with its text, and can highlight parts of it. */
export function RunsInput({ runs, cursor, onChangeText, style, ...props }: RunsInputProps) {
  const input = useRef<TextInput>(null);
  const isEmpty = runs.every(({ text }) => !text);
  const toldText = useRef("");
  // Not later: by then, the phone may have told of more.
  useLayoutEffect(() => {
    // Drawn again, an empty text would not take away what the phone has told of since.
    if (isEmpty && toldText.current) input.current?.clear();
    toldText.current = "";
  });
  useEffect(() => {
    if (!cursor) return;
    const { place } = cursor;
    // Android carries out commands first: at once, this would move the cursor within the old text.
    const timer = setTimeout(() => input.current?.setSelection(place, place), TIME_TO_DRAW);
    return () => clearTimeout(timer);
  }, [cursor]);
  return (
    <TextInput
      {...props}
      ref={input}
      onChangeText={(text) => {
        toldText.current = text;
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
  /** Scrolls where there is no room to grow. */
  field: { flexShrink: 1 },
  highlight: { fontWeight: "bold" },
});
