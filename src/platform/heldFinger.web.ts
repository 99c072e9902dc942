let isIgnored = false;
window.addEventListener("touchstart", () => (isIgnored = false), { capture: true });
window.addEventListener("touchend", (event) => isIgnored && event.preventDefault(), {
  capture: true,
});

/**
 * Ignores the finger that is on the screen now. After a long press opens a menu, a browser would
 * otherwise press the menu when the finger is lifted.
 */
export function ignoreHeldFinger(): void {
  isIgnored = true;
}
