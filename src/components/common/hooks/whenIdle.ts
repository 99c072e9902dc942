/** Lets what moves on the screen come to rest first. Gives a function that calls the step off. */
export function whenIdle(step: () => void): () => void {
  if (!("requestIdleCallback" in globalThis)) {
    const timer = setTimeout(step); // in Safari
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(step, { timeout: 1000 });
  return () => cancelIdleCallback(request);
}
