import type { GestureResponderEvent } from "react-native";
import { isSecondPress } from "./secondPress";

/** For the view around the whole app: it takes a second press before anything in it feels that. */
export const pressGuard = {
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
    isSecondPress(nativeEvent.pageX, nativeEvent.pageY),
};
