type TimeRange = readonly [from: number, to: number];

/**
 * Returns the time range for an option of the due-date filter, such as "this-week". The range ends
 * just before `to`. Days begin at midnight on the device. `weekStartsOn` is 0 for Sunday.
 */
function getDueDateRange(name: string, weekStartsOn: number): TimeRange | undefined {
  const now = new Date();
  const startOf = (day: number, month = now.getMonth()) =>
    new Date(now.getFullYear(), month, day).getTime();
  const today = now.getDate();
  const weekStart = today - ((now.getDay() - weekStartsOn + 7) % 7);
  const nextMonth = now.getMonth() + 1;
  switch (name) {
    case "today":
      return [startOf(today), startOf(today + 1)];
    case "tomorrow":
      return [startOf(today + 1), startOf(today + 2)];
    case "this-week":
      return [startOf(weekStart), startOf(weekStart + 7)];
    case "next-week":
      // The ranges of next week and next month don't contain the last millisecond.
      return [startOf(weekStart + 7), startOf(weekStart + 14) - 1];
    case "this-month":
      return [startOf(1), startOf(1, nextMonth)];
    case "next-month":
      return [startOf(1, nextMonth), startOf(1, nextMonth + 1) - 1];
    case "overdue":
      return [-Infinity, startOf(today)];
    default:
      return undefined;
  }
}

/** Creates a filter for due dates. If one of its options is unknown, every date matches. */
export function createDueDateMatcher(
  names: readonly string[],
  weekStartsOn: number,
): (dueDate: number | null | undefined) => boolean {
  const includesNone = names.includes("none");
  const ranges = names
    .filter((name) => name !== "none")
    .map((name) => getDueDateRange(name, weekStartsOn));
  if (ranges.includes(undefined)) return () => true;
  return (dueDate) =>
    dueDate == null
      ? includesNone
      : ranges.some((range) => range && range[0] <= dueDate && dueDate < range[1]);
}
