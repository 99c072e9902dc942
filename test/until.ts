/** Waits until there is something to give, or the condition holds, and fails after a while. */
export async function until<Value>(
  look: () => Value | Promise<Value>,
  patience = 10_000,
): Promise<NonNullable<Value>> {
  const end = Date.now() + patience;
  for (;;) {
    const found = await look();
    if (found) return found;
    if (Date.now() > end) throw new Error(`It never came to pass: ${String(look)}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}
