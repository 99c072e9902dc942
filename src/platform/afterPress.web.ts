let isMouseDown = false;
const trackMouseButton = (event: string, isPressed: boolean) =>
  window.addEventListener(event, () => (isMouseDown = isPressed), { capture: true });
trackMouseButton("mousedown", true);
trackMouseButton("mouseup", false);

/**
 * Runs the step now, or after the current mouse click. A press takes the focus from a text field.
 * If the field's validation message appeared at once, the button would move before the click.
 */
export function runAfterPress(step: () => void): void {
  if (isMouseDown) window.addEventListener("mouseup", () => setTimeout(step), { once: true });
  else step();
}
