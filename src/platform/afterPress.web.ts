let isPressing = false;
const listen = (event: string, isPressed: boolean) =>
  window.addEventListener(event, () => (isPressing = isPressed), { capture: true });
listen("mousedown", true);
listen("mouseup", false);

/**
 * Runs a step after the current mouse click. A mouse press on a button takes the focus from a text
 * field. If the field's validation message appeared at once, the button would move, and miss the
 * click.
 */
export function afterPress(step: () => void): void {
  if (isPressing) window.addEventListener("mouseup", () => setTimeout(step), { once: true });
  else step();
}
