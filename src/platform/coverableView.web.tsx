import { useLayoutEffect, useRef } from "react";
import { View } from "react-native";
import type { CoverableViewProps } from "./coverableView";

export function CoverableView({ isOnTop, style, ...props }: CoverableViewProps) {
  const ref = useRef<View & HTMLElement>(null);
  const lastFocused = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const view = ref.current;
    if (!view) return;
    const focused = document.activeElement;
    const hasFocus = focused instanceof HTMLElement && view.contains(focused);
    view.inert = !isOnTop;
    if (!isOnTop) lastFocused.current = hasFocus ? focused : null;
    else if (!hasFocus) (lastFocused.current ?? view).focus({ preventScroll: true });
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
