import { BackHandler } from "react-native";

/** Returns whether it has handled the Back button. If not, the next older listener is called. */
export type BackListener = () => boolean;

/** Listens for the Back button, or Escape in a browser. Returns a function to stop listening. */
export function onBackRequest(listener: BackListener): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
  return () => subscription.remove();
}
