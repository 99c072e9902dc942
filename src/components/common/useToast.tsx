/*
 * Gives a component a function that shows a message and the element that displays it. `showToast`
 * stores the text under a new ID, the toast fades out on its own, and the end of the fade clears
 * the state, which makes `toast` null again.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { hasNativeDriver } from "@/platform/nativeAnimation";
import { AlertText } from "./AlertText";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";

/** Shows a short message at the top of a view. Render `toast` as the last child of that view. */
export function useToast() {
  // The ID is the key of the toast, so a new message remounts it at full opacity, even if the text
  // is the same. Counting starts again at 1 after the state was cleared.
  const [shown, setShown] = useState<{ readonly id: number; readonly text: string } | null>(null);
  return {
    showToast: (text: string) => setShown((last) => ({ id: (last?.id ?? 0) + 1, text })),
    toast: shown && <Toast key={shown.id} text={shown.text} onEnd={() => setShown(null)} />,
  };
}

interface ToastProps {
  readonly text: string;
  readonly onEnd: () => void;
}

/** Stays fully visible for half a second, and then fades out within another half second. */
function Toast({ text, onEnd }: ToastProps) {
  const [opacity] = useState(() => new Animated.Value(1));
  // `onEnd` is a new function on each render of the caller. The effect event calls the latest one
  // without being a dependency that would restart the fade.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: 0,
      delay: 500,
      duration: 500,
      useNativeDriver: hasNativeDriver,
    });
    // `finished` is false when the fade was stopped. Without this check, a toast replaced by a
    // newer one would clear the newer message.
    fade.start(({ finished }) => finished && end());
    return () => fade.stop();
  }, [opacity]);
  return (
    <Animated.View style={[styles.toast, { opacity }]}>
      <AlertText style={styles.text}>{text}</AlertText>
    </Animated.View>
  );
}

const { gridCellSize } = metrics;

/**
 * The toast lies over the view without taking part in its layout, and touches pass through it.
 */
const styles = StyleSheet.create({
  toast: {
    position: "absolute",
    top: 4 * gridCellSize,
    alignSelf: "center",
    maxWidth: "90%",
    paddingHorizontal: 4 * gridCellSize,
    paddingVertical: 2 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.darkTwoColor,
    pointerEvents: "none",
  },
  text: { color: colors.whiteTwoColor, fontSize: metrics.normalFontSize, textAlign: "center" },
});
