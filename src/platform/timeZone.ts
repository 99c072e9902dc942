import { TextInput } from "react-native";
import { onAppState } from "./appState";

const getTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * Calls the listener each time the user returns to the app in another time zone, unless a text
 * field has the focus. The listener restarts the app, and the user may still be typing.
 */
export function onTimeZoneChange(listener: () => void): () => void {
  const timeZone = getTimeZone();
  return onAppState("active", () => {
    const isTyping = TextInput.State.currentlyFocusedInput() !== null;
    if (!isTyping && getTimeZone() !== timeZone) listener();
  });
}
