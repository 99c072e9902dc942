// Browsers scroll the focused text field into view without help, so plain components are enough.
export { Fragment as KeyboardProvider } from "react";
export { ScrollView as KeyboardScrollView, View as KeyboardAvoidingView } from "react-native";

/** Does nothing, because a layer takes the focus when it opens, and later returns it. */
export const blurFocusedField = () => undefined;
export const blurFieldBeforeNavigation = blurFocusedField;

export const keepFieldFocusedProps: object = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
};
