import { BackHandler } from "react-native";

/** Says whether it has dealt with the request; otherwise the next older listener is asked. */
export type BackListener = () => boolean;

/** Listens to Android's back button, or Escape in a browser. Gives the function that ends it. */
export function onBackRequest(listener: BackListener): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
  return () => subscription.remove();
}
