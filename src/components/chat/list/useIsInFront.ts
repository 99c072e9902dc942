import { useSyncExternalStore } from "react";
import { isAppInBackground, onAppState } from "@/platform/appState";
import { useIsFocused } from "@/platform/navigators";

/** Whether the screen is visible: not covered by another screen, and not in the background. */
export function useIsInFront(): boolean {
  const isFocused = useIsFocused();
  const isInBackground = useSyncExternalStore(onAppStateChange, isAppInBackground);
  return isFocused && !isInBackground;
}

function onAppStateChange(listener: () => void) {
  const stops = [onAppState("active", listener), onAppState("background", listener)];
  return () => stops.forEach((stop) => stop());
}
