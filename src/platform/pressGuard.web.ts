import { isSecondPress } from "./secondPress";

/**
 * Has no props, because browsers click an element even if the root view has caught the touch. The
 * event listeners below cancel the second press instead.
 */
export const secondPressGuardProps = {};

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

// Mouse users may quickly press something else on purpose, so ignore only real double clicks.
let isClickIgnored = false;
let pressedAt = 0;
window.addEventListener(
  "mousedown",
  (event) => {
    // For the second click of a double click, keep the time of the first: the user may be slow.
    if (event.detail !== 2) pressedAt = event.timeStamp;
    isClickIgnored = isSecondPress(event.clientX, event.clientY, pressedAt) && event.detail > 1;
    if (isClickIgnored) event.preventDefault(); // keeps the focus in a text field that has just opened
  },
  { capture: true },
);
window.addEventListener(
  "click",
  // Only stop repeated clicks. `detail` is 1 for a single click, and 0 for a press on the keyboard.
  (event) => isClickIgnored && event.detail > 1 && event.stopPropagation(),
  { capture: true },
);
