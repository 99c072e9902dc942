import { AppState } from "react-native";

/** Calls the listener each time the app enters this state. Returns a function that removes it. */
export function onAppState(targetState: "active" | "background", listener: () => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => {
    if (state === targetState) listener();
  });
  return () => subscription.remove();
}

/** Whether the app is in the background. iOS may start it there to handle a push message. */
export const isAppInBackground = () => AppState.currentState === "background";
