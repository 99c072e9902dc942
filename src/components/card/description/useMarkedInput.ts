import { useRef, useState } from "react";
import type { TextInputProps } from "react-native";
import { surroundSelection, type MarkName, type Selection } from "./marks";

/**
 * Puts marks into the text of a field. The phone moves the cursor, and tells where it is: only after a
 * mark, and as the field opens, is it told.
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
