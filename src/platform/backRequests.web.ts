import type { BackListener } from "./backRequests";

let backListeners: readonly BackListener[] = [];

export function onBackRequest(listener: BackListener): () => void {
  backListeners = [listener, ...backListeners];
  return () => {
    backListeners = backListeners.filter((other) => other !== listener);
  };
}

let isEscapeHandled = false;

// Listen in the capture phase, because text fields in a browser stop key events from bubbling.
window.addEventListener(
  "keydown",
  ({ key, isComposing, repeat }) => {
    if (key !== "Escape" || repeat) return;
    isEscapeHandled = isComposing || backListeners.some((listener) => listener());
  },
  { capture: true },
);

// The side menu closes on `keyup`. Stop that event if a listener has already handled the key.
window.addEventListener(
  "keyup",
  (event) => {
    if (event.key !== "Escape") return;
    if (isEscapeHandled) event.stopPropagation();
    // Reset it here, because Escape causes no `keydown` event while a browser's calendar is open.
    isEscapeHandled = false;
  },
  { capture: true },
);
