let isMouseDown = false;
const trackMouseButton = (event: string, isPressed: boolean) =>
  window.addEventListener(event, () => (isMouseDown = isPressed), { capture: true });
trackMouseButton("mousedown", true);
trackMouseButton("mouseup", false);

/**
 * Runs the step now or, while the mouse button is pressed, after the click. Pressing a button takes
 * the focus from a text field. If the field's validation message appeared at once, the button would
 * move, and the click would miss it.
 */
export function runAfterPress(step: () => void): void {
  if (isMouseDown) window.addEventListener("mouseup", () => setTimeout(step), { once: true });
  else step();
}
