import type { KeyboardEvent } from "react";

/** Props for a view that reacts only to a long press. Keyboard users press Return instead. */
export const getLongPressProps = (onLongPress: () => void): object => ({
  onLongPress,
  onKeyDown({ key, target, currentTarget }: KeyboardEvent) {
    // Ignore the key if it is pressed on a link within the view.
    if (key === "Enter" && target === currentTarget) onLongPress();
  },
});
