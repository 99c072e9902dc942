/** In milliseconds. */
const MEMORY = 400;

/** How far from its last place a finger comes down that means the same one, in points. */
const REACH = 44;

/** What opens or closes later than this after a touch has another cause, such as the Return key. */
const EFFECT_TIME = 1000;

let changedAt = -Infinity;
let last = { x: -Infinity, y: -Infinity, time: -Infinity };

/**
 * To be called whenever a press brings something else beneath the finger, as each screen and each layer
 * does that opens or closes. Who taps twice where one tap was meant would press that, too.
 */
export function ignoreSecondPress(): void {
  changedAt = performance.now();
}

/**
 * Returns whether a touch or click was meant for what its predecessor has just replaced. Call this once for
 * each. `time` is when it was made, which can be long before a busy browser reports it.
 */
export function isSecondPress(x: number, y: number, time = performance.now()): boolean {
  const isNear = Math.hypot(x - last.x, y - last.y) < REACH;
  const hasHadEffect = changedAt - last.time < EFFECT_TIME;
  last = { x, y, time };
  return isNear && (time < changedAt || (hasHadEffect && time - changedAt < MEMORY));
}
