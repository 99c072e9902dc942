import type { BackListener } from "./backRequests";

let listeners: readonly BackListener[] = [];

export function onBackRequest(listener: BackListener): () => void {
  listeners = [listener, ...listeners];
  return () => {
    listeners = listeners.filter((other) => other !== listener);
  };
}

let isDealtWith = false;

// On its way down, since text fields let no key through on its way up.
window.addEventListener(
  "keydown",
  ({ key, isComposing, repeat }) => {
    if (key !== "Escape" || repeat) return;
    isDealtWith = isComposing || listeners.some((listener) => listener());
  },
  { capture: true },
);

// The side menu closes as the key is released, also if the same press has closed what lay over it.
window.addEventListener(
  "keyup",
  (event) => {
    if (event.key !== "Escape") return;
    if (isDealtWith) event.stopPropagation();
    // The next press may begin unheard: a browser's calendar keeps that to itself.
    isDealtWith = false;
  },
  { capture: true },
);
