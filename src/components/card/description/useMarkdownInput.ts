import { useRef, useState } from "react";
import type { TextInputProps } from "react-native";
import { formatSelectedText, type TextFormat, type Selection } from "./textFormats";

/**
 * Returns a text field's props, and a function that inserts Markdown at the cursor. `selection` is
 * set only at first and after an insertion. While it is set, the user can't move the cursor.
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
