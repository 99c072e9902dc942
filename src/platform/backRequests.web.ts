import type { BackListener } from "./backRequests";

let listeners: readonly BackListener[] = [];

export function onBackRequest(listener: BackListener): () => void {
  listeners = [listener, ...listeners];
  return () => {
    listeners = listeners.filter((other) => other !== listener);
  };
}

// On its way down, since text fields let no key through on its way up.
window.addEventListener(
  "keydown",
  ({ key, isComposing }) => {
    if (key === "Escape" && !isComposing) listeners.some((listener) => listener());
  },
  { capture: true },
);
