let isPressing = false;
const listen = (event: string, isPressed: boolean) =>
  window.addEventListener(event, () => (isPressing = isPressed), { capture: true });
listen("mousedown", true);
listen("mouseup", false);

/**
 * Lets a press end before the step runs. A field loses the focus as the mouse goes down on a button;
 * if its message then came or went, the button would move from under the mouse, and miss the click.
 */
export function afterPress(step: () => void): void {
  if (isPressing) window.addEventListener("mouseup", () => setTimeout(step), { once: true });
  else step();
}
