/** Calls a function until its result is truthy, and returns that result. Throws after a timeout. */
export async function until<Value>(
  look: () => Value | Promise<Value>,
  patience = 10_000,
): Promise<NonNullable<Value>> {
  const end = Date.now() + patience;
  for (;;) {
    const found = await look();
    if (found) return found;
    if (Date.now() > end) throw new Error(`Timed out waiting for ${String(look)}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}
