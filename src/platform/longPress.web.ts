import type { KeyboardEvent } from "react";

/** The Return key does the same: no key can press long. */
export const asLongPress = (onLongPress: () => void): object => ({
  onLongPress,
  onKeyDown({ key, target, currentTarget }: KeyboardEvent) {
    // Not on a link within the view.
    if (key === "Enter" && target === currentTarget) onLongPress();
  },
});
