import { isSecondPress } from "./secondPress";

/** A browser presses as the finger is lifted, whichever view has taken the touch. */
export const pressGuard = {};

window.addEventListener(
  "touchend",
  (event) => {
    const [touch] = event.changedTouches;
    if (touch && isSecondPress(touch.clientX, touch.clientY)) event.preventDefault();
  },
  { capture: true },
);
