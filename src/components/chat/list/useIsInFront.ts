import { useSyncExternalStore } from "react";
import { isAppInBackground, onAppState } from "@/platform/appState";
import { useIsFocused } from "@/platform/navigators";

/** Whether the screen is visible: not covered by another screen, and not in the background. */
export function useIsInFront(): boolean {
  const isFocused = useIsFocused();
  const isInPocket = useSyncExternalStore(onMove, isAppInBackground);
  return isFocused && !isInPocket;
}

function onMove(listener: () => void) {
  const stops = [onAppState("active", listener), onAppState("background", listener)];
  return () => stops.forEach((stop) => stop());
}
