/** Returns the CPU time of `run` in milliseconds. Other processes hardly affect it. */
export function time(run: () => void): number {
  const before = process.cpuUsage();
  run();
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000;
}

/** Prints a line in spite of Jest, which is configured to hide `console.log`. */
export const printLine = (line: string) => process.stdout.write(`${line}\n`);
