import { useRef, useState } from "react";
import type { TextInputProps } from "react-native";
import { surroundSelection, type MarkName, type Selection } from "./marks";

/**
 * Returns the props of a text field, and a function that inserts Markdown characters at the cursor.
 * The `selection` prop is set only when the field opens and after such an insertion. If it were
 * always set, the user could not move the cursor.
 */
export function useMarkedInput(
  text: string,
  readText: () => string,
  onChangeText: (text: string) => void,
) {
  const end = { start: text.length, end: text.length };
  const selection = useRef<Selection>(end);
  const [toldSelection, tellSelection] = useState<Selection | undefined>(end);
  const inputProps: TextInputProps = {
    value: text,
    selection: toldSelection,
    onChangeText(newText) {
      tellSelection(undefined);
      onChangeText(newText);
    },
    onSelectionChange({ nativeEvent }) {
      tellSelection(undefined);
      selection.current = nativeEvent.selection;
    },
  };
  return {
    inputProps,
    onPressMark: (mark: MarkName) => {
      const marked = surroundSelection(readText(), selection.current, mark);
      onChangeText(marked.text);
      selection.current = marked.selection;
      tellSelection(marked.selection);
    },
  };
}
