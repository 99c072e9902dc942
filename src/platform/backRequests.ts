import { BackHandler } from "react-native";

/** Returns whether it has handled the request. If not, the listener added before it is called. */
export type BackListener = () => boolean;

/** Listens for Android's Back button, or Escape in a browser. Returns a function to stop this. */
export function onBackRequest(listener: BackListener): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
  return () => subscription.remove();
}
