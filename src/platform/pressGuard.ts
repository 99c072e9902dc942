import type { GestureResponderEvent } from "react-native";
import { isSecondPress } from "./secondPress";

/** Props that let the app's root view catch the second tap of an unintended double tap. */
export const secondPressGuardProps = {
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
    isSecondPress(nativeEvent.pageX, nativeEvent.pageY),
};
