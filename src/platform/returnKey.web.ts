import type { TextInputProps } from "react-native";

/**
 * Submits immediately, because browsers autocorrect the last word before the Return key's event.
 */
export const useReturnKeyProps = (
  onReturn: (text: string) => void,
): Pick<TextInputProps, "onSubmitEditing"> => ({
  onSubmitEditing: ({ nativeEvent }) => onReturn(nativeEvent.text),
});
