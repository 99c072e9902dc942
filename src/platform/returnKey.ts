import { useRef } from "react";
import type { TextInputProps } from "react-native";

/**
 * Props for a text field that the Return key submits. iOS autocorrects the last word only after the
 * key press. So `onReturn` is called when editing ends, with the corrected text.
 */
export function useReturnKeyProps(
  onReturn: (text: string) => void,
): Pick<TextInputProps, "onSubmitEditing" | "onEndEditing"> {
  const isPressed = useRef(false);
  return {
    onSubmitEditing() {
      isPressed.current = true;
    },
    onEndEditing({ nativeEvent }) {
      if (isPressed.current) onReturn(nativeEvent.text);
      isPressed.current = false;
    },
  };
}
