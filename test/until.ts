/** Calls a function until its result is truthy, and returns that result. Throws after a timeout. */
export async function until<Value>(
  getValue: () => Value | Promise<Value>,
  timeoutMs = 10_000,
): Promise<NonNullable<Value>> {
  const end = Date.now() + timeoutMs;
  for (;;) {
    const found = await getValue();
    if (found) return found;
    if (Date.now() > end) throw new Error(`Timed out waiting for ${String(getValue)}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}
