// Browsers scroll the focused text field into view without help, so plain components are enough.
export { Fragment as KeyboardProvider } from "react";
export { ScrollView as KeyboardScrollView, View as KeyboardAvoidingView } from "react-native";

/** Does nothing. In a browser, modals and menus take the focus and return it by themselves. */
export const blurFocusedField = () => undefined;
export const blurFieldBeforeNavigation = blurFocusedField;

export const keepFieldFocusedProps: object = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
};
