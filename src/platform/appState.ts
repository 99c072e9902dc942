import { AppState } from "react-native";

/** Calls the listener each time the app enters this state. Returns a function that stops this. */
export function onAppState(place: "active" | "background", listener: () => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => {
    if (state === place) listener();
  });
  return () => subscription.remove();
}

/** Whether the app is in the background. iOS may even start it there, to handle a push message. */
export const isAppInPocket = () => AppState.currentState === "background";
