import { isSecondPress } from "./secondPress";

/** A browser presses as the finger or the mouse is lifted, whichever view has taken the touch. */
export const pressGuard = {};

window.addEventListener(
  "touchend",
  (event) => {
    const [touch] = event.changedTouches;
    if (touch && isSecondPress(touch.clientX, touch.clientY)) event.preventDefault();
  },
  { capture: true },
);

// With a mouse, one aims faster: only what the browser itself counts as a double click is a second press.
let isIgnored = false;
window.addEventListener(
  "mousedown",
  (event) => {
    isIgnored = isSecondPress(event.clientX, event.clientY) && event.detail > 1;
    if (isIgnored) event.preventDefault(); // or the field that has opened would lose the focus
  },
  { capture: true },
);
window.addEventListener(
  "click",
  (event) => isIgnored && event.detail > 1 && event.stopPropagation(), // a key clicks, too
  { capture: true },
);
