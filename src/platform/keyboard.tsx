import { useState } from "react";
import { Keyboard } from "react-native";
import {
  KeyboardAvoidingView as AvoidingView,
  useWindowDimensions,
  type KeyboardAvoidingViewProps as AvoidingViewProps,
} from "react-native-keyboard-controller";
import { isIPhone } from "./platformInfo";

export {
  KeyboardAwareScrollView as KeyboardScrollView,
  KeyboardProvider,
} from "react-native-keyboard-controller";

type KeyboardAvoidingViewProps = AvoidingViewProps & {
  /** How far its lower edge is above that of the window. */
  readonly bottomMargin?: number;
};

/**
 * Keeps what it holds above the keyboard. Where it ends must be known here: the library would ask the
 * phone, but Android can't tell while a screen is being opened or lies beneath another.
 */
export function KeyboardAvoidingView({ bottomMargin = 0, ...props }: KeyboardAvoidingViewProps) {
  const { height } = useWindowDimensions();
  const [end, setEnd] = useState(height);
  return (
    <AvoidingView
      {...props}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      // It counts from the upper edge of the view around it, as if the window began there.
      keyboardVerticalOffset={height - end - bottomMargin}
    />
  );
}

/**
 * Takes the focus from the field that has it: before something else opens over it, and as a button
 * sends a form, so that the field says what is wrong with it. In a browser the press does that.
 */
export const leaveField = () => Keyboard.dismiss();

/** Before a screen may cover the field: Android would pass the focus on to a field of that screen. */
export function leaveCoveredField() {
  if (!isIPhone) leaveField();
}

/** For a button beside a field: whoever presses it goes on typing. */
export const keepsFieldFocused: object = {};
