import { useRef, useState } from "react";
import type { TextInputProps } from "react-native";
import { formatSelectedText, type TextFormat, type Selection } from "./textFormats";

/**
 * Returns the props of a text field, and a function that inserts Markdown characters at the cursor.
 * The `selection` prop is set only when the field opens and after such an insertion. If it were
 * always set, the user could not move the cursor.
 */
export function useMarkdownInput(
  text: string,
  readText: () => string,
  onChangeText: (text: string) => void,
) {
  const end = { start: text.length, end: text.length };
  const selection = useRef<Selection>(end);
  const [forcedSelection, setForcedSelection] = useState<Selection | undefined>(end);
  const inputProps: TextInputProps = {
    value: text,
    selection: forcedSelection,
    onChangeText(newText) {
      setForcedSelection(undefined);
      onChangeText(newText);
    },
    onSelectionChange({ nativeEvent }) {
      setForcedSelection(undefined);
      selection.current = nativeEvent.selection;
    },
  };
  return {
    inputProps,
    onPressFormat: (mark: TextFormat) => {
      const marked = formatSelectedText(readText(), selection.current, mark);
      onChangeText(marked.text);
      selection.current = marked.selection;
      setForcedSelection(marked.selection);
    },
  };
}
