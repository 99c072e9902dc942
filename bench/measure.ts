/** Milliseconds that this process has computed, which others on the machine hardly change. */
export function time(run: () => void): number {
  const before = process.cpuUsage();
  run();
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000;
}

/** Prints beside Jest, which shows only what has failed. */
export const print = (line: string) => process.stdout.write(`${line}\n`);
