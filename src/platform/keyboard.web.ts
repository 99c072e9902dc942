// A browser keeps the focused field in view by itself.
export { Fragment as KeyboardProvider } from "react";
export { ScrollView as KeyboardScrollView, View as KeyboardAvoidingView } from "react-native";

/** The focus moves by itself to what opens, and back again. */
export const leaveField = () => undefined;
export const leaveCoveredField = leaveField;

export const keepsFieldFocused: object = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
};
