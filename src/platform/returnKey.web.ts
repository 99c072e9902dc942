import type { TextInputProps } from "react-native";

/** Submits immediately, because browsers have already autocorrected the last word. */
export const useReturnKeyProps = (
  onReturn: (text: string) => void,
): Pick<TextInputProps, "onSubmitEditing"> => ({
  onSubmitEditing: ({ nativeEvent }) => onReturn(nativeEvent.text),
});
