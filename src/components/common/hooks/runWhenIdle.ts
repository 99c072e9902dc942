/** Calls `step` when the app is idle, not during an animation. Returns a function to cancel it. */
export function runWhenIdle(step: () => void): () => void {
  if (!("requestIdleCallback" in globalThis)) {
    const timer = setTimeout(step); // Safari has no `requestIdleCallback`
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(step, { timeout: 1000 });
  return () => cancelIdleCallback(request);
}
