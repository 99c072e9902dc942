import type { TextInputProps } from "react-native";

/** A browser does not tell of the end, and has corrected the text before. */
export const useReturnKey = (
  onReturn: (text: string) => void,
): Pick<TextInputProps, "onSubmitEditing"> => ({
  onSubmitEditing: ({ nativeEvent }) => onReturn(nativeEvent.text),
});
