/** A second tap so soon after a screen change was meant for the previous screen, so ignore it. */
const TAP_IGNORE_DURATION_MS = 400;

/** Two taps count as a double tap only if they are at most this far apart, in points. */
const MAX_PRESS_DISTANCE = 44;

/** Screen changes later than this after a press have another cause, such as the Return key. */
const MAX_EFFECT_DELAY_MS = 1000;

let screenChangedAt = -Infinity;
let lastPress = { x: -Infinity, y: -Infinity, time: -Infinity };

/**
 * Ignores the second tap of an unintended double tap. Call this when a press opens or closes a
 * screen or modal, or moves buttons. Otherwise, the second tap would press what is now there.
 */
export function ignoreSecondPress(): void {
  screenChangedAt = performance.now();
}

/**
 * Returns whether a press is the second one of an unintended double tap or double click. Call this
 * once for each press. `time` is when the user pressed: a busy browser may report it much later.
 */
export function isSecondPress(x: number, y: number, time = performance.now()): boolean {
  const isNear = Math.hypot(x - lastPress.x, y - lastPress.y) < MAX_PRESS_DISTANCE;
  const hasHadEffect = screenChangedAt - lastPress.time < MAX_EFFECT_DELAY_MS;
  lastPress = { x, y, time };
  return (
    isNear &&
    (time < screenChangedAt || (hasHadEffect && time - screenChangedAt < TAP_IGNORE_DURATION_MS))
  );
}
