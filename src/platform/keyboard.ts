import { Keyboard } from "react-native";

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView as KeyboardScrollView,
  KeyboardProvider,
} from "react-native-keyboard-controller";

/**
 * Takes the focus from the field that has it: before something else opens over it, and as a button
 * sends a form, so that the field says what is wrong with it. In a browser the press does that.
 */
export const leaveField = () => Keyboard.dismiss();

/** For a button beside a field: whoever presses it goes on typing. */
export const keepsFieldFocused: object = {};
