let isCurrentTouchIgnored = false;
window.addEventListener("touchstart", () => (isCurrentTouchIgnored = false), { capture: true });
window.addEventListener("touchend", (event) => isCurrentTouchIgnored && event.preventDefault(), {
  capture: true,
});

/**
 * Ignores the finger that is on the screen now. After a long press opens a menu, a browser would
 * otherwise press the menu when the finger is lifted.
 */
export function ignoreCurrentTouch(): void {
  isCurrentTouchIgnored = true;
}
