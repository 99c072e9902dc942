import { TextInput } from "react-native";
import { onAppState } from "./appState";

const findTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * Calls back each time a person comes back to the app in another time zone. Whoever was typing as they
 * left is still at that: a phone leaves the focus in the field.
 */
export function onReturnElsewhere(listener: () => void): () => void {
  const timeZone = findTimeZone();
  return onAppState("active", () => {
    const isTyping = TextInput.State.currentlyFocusedInput() !== null;
    if (!isTyping && findTimeZone() !== timeZone) listener();
  });
}
