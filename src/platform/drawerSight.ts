import { useDrawerProgress, useDrawerStatus } from "@react-navigation/drawer";
import { useState } from "react";
import { useAnimatedReaction } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";

/** Whether any part of the side menu is visible, even while a swipe or an animation moves it. */
export function useIsDrawerVisible(): boolean {
  const isOpen = useDrawerStatus() === "open";
  const progress = useDrawerProgress();
  const [isMoving, setIsMoving] = useState(false);
  useAnimatedReaction(
    () => progress.value > 0,
    (isUncovered, wasUncovered) => {
      if (isUncovered !== wasUncovered) scheduleOnRN(setIsMoving, isUncovered);
    },
  );
  return isOpen || isMoving;
}
