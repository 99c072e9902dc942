import { isSecondPress } from "./secondPress";

/** A browser presses as the finger or the mouse is lifted, whichever view has taken the touch. */
export const pressGuard = {};

window.addEventListener(
  "touchend",
  (event) => {
    const [touch] = event.changedTouches;
    if (touch && isSecondPress(touch.clientX, touch.clientY, event.timeStamp)) {
      event.preventDefault();
    }
  },
  { capture: true },
);

// With a mouse, one aims faster: only what the browser itself counts as a double click is a second press.
let isIgnored = false;
let pressedAt = 0;
window.addEventListener(
  "mousedown",
  (event) => {
    // The second click of a double click counts as made with the first one, however slow the hand is.
    if (event.detail !== 2) pressedAt = event.timeStamp;
    isIgnored = isSecondPress(event.clientX, event.clientY, pressedAt) && event.detail > 1;
    if (isIgnored) event.preventDefault(); // or the field that has opened would lose the focus
  },
  { capture: true },
);
window.addEventListener(
  "click",
  (event) => isIgnored && event.detail > 1 && event.stopPropagation(), // a key clicks, too
  { capture: true },
);
