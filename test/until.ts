/** Waits until the condition holds, and fails after a while. */
export async function until(condition: () => unknown, patience = 10_000): Promise<void> {
  const end = Date.now() + patience;
  while (!(await condition())) {
    if (Date.now() > end) throw new Error(`It never came to pass: ${String(condition)}`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}
