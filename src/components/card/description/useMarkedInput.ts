import { useState } from "react";
import type { TextInputProps } from "react-native";
import { surroundSelection, type MarkName, type Selection } from "./marks";

/**
 * Puts marks into the text of a field. The phone moves the cursor, and tells where it is: only after a
 * mark, and as the field opens, is it told.
 */
export function useMarkedInput(text: string, onChangeText: (text: string) => void) {
  const [selection, setSelection] = useState<Selection>({ start: text.length, end: text.length });
  const [isToldToPhone, setIsToldToPhone] = useState(true);
  const inputProps: TextInputProps = {
    value: text,
    selection: isToldToPhone ? selection : undefined,
    onChangeText(newText) {
      setIsToldToPhone(false);
      onChangeText(newText);
    },
    onSelectionChange({ nativeEvent }) {
      setIsToldToPhone(false);
      setSelection(nativeEvent.selection);
    },
  };
  return {
    inputProps,
    onPressMark: (mark: MarkName) => {
      const marked = surroundSelection(text, selection, mark);
      onChangeText(marked.text);
      setSelection(marked.selection);
      setIsToldToPhone(true);
    },
  };
}
