import { useState } from "react";
import { Keyboard } from "react-native";
import {
  KeyboardAvoidingView as AvoidingView,
  useWindowDimensions,
  type KeyboardAvoidingViewProps as AvoidingViewProps,
} from "react-native-keyboard-controller";
import { isIOS } from "./platformInfo";

export {
  KeyboardAwareScrollView as KeyboardScrollView,
  KeyboardProvider,
} from "react-native-keyboard-controller";

type KeyboardAvoidingViewProps = AvoidingViewProps & {
  /** Space between the bottom of this view and the bottom of the window. */
  readonly bottomMargin?: number;
};

/**
 * Keeps its children above the keyboard. The position is calculated here from the view's layout.
 * The library could measure it, but on Android, that fails while a screen is opening or covered.
 */
export function KeyboardAvoidingView({ bottomMargin = 0, ...props }: KeyboardAvoidingViewProps) {
  const { height } = useWindowDimensions();
  const [end, setEnd] = useState(height);
  return (
    <AvoidingView
      {...props}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      // The library assumes that the parent starts at the top of the window. This corrects that.
      keyboardVerticalOffset={height - end - bottomMargin}
    />
  );
}

/**
 * Takes the focus from the text field, which closes the keyboard. Call this before a modal or menu
 * opens, and when a form is submitted, so that its last field validates. Browsers need no call.
 */
export const blurFocusedField = () => Keyboard.dismiss();

/**
 * Call this before another screen opens. Otherwise, Android focuses a text field of that screen.
 */
export function blurFieldBeforeNavigation() {
  if (!isIOS) blurFocusedField();
}

/** Props for a button that leaves the focus in a text field. Only browsers need any. */
export const keepFieldFocusedProps: object = {};
