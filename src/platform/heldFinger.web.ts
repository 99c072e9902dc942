let isIgnored = false;
window.addEventListener("touchstart", () => (isIgnored = false), { capture: true });
window.addEventListener("touchend", (event) => isIgnored && event.preventDefault(), {
  capture: true,
});

/** As the finger on the screen is lifted, a browser would press what has opened beneath it. */
export function ignoreHeldFinger(): void {
  isIgnored = true;
}
