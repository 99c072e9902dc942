import { AppState } from "react-native";

/** Calls back each time the app comes to the front, or leaves for the background. */
export function onAppState(place: "active" | "background", listener: () => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => {
    if (state === place) listener();
  });
  return () => subscription.remove();
}

/** An iPhone also starts the app for a message alone, with all its views, behind a dark screen. */
export const isAppInPocket = () => AppState.currentState === "background";
