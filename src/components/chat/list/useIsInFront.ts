import { useEffect, useState } from "react";
import { onAppState } from "@/platform/appState";
import { useIsFocused } from "@/platform/navigators";

/** Whether the person sees the screen: neither another one nor the phone's pocket covers it. */
export function useIsInFront(): boolean {
  const isFocused = useIsFocused();
  const [isAppActive, setIsAppActive] = useState(true);
  useEffect(() => {
    const stops = [
      onAppState("active", () => setIsAppActive(true)),
      onAppState("background", () => setIsAppActive(false)),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
  return isFocused && isAppActive;
}
