import { useLayoutEffect, useRef } from "react";
import { View } from "react-native";
import type { PaneProps } from "./pane";

export function Pane({ isOnTop, style, ...props }: PaneProps) {
  const ref = useRef<View & HTMLElement>(null);
  const lastFocused = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const pane = ref.current;
    if (!pane) return;
    const focused = document.activeElement;
    const hasFocus = focused instanceof HTMLElement && pane.contains(focused);
    pane.inert = !isOnTop;
    if (!isOnTop) lastFocused.current = hasFocus ? focused : null;
    else if (!hasFocus) (lastFocused.current ?? pane).focus({ preventScroll: true });
  }, [isOnTop]);

  return (
    <View
      {...props}
      ref={ref}
      aria-hidden={!isOnTop}
      tabIndex={-1}
      // Hide the focus outline. Browsers ignore `outlineWidth` unless `outlineStyle` is set.
      style={[style, { outlineStyle: "solid", outlineWidth: 0 }]}
    />
  );
}
