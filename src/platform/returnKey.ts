import { useRef } from "react";
import type { TextInputProps } from "react-native";

/** For a field that the return key ends. An iPhone corrects the last word only after that key. */
export function useReturnKey(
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
