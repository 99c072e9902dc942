import type { Map as Table } from "immutable";
import { getDayEndTimestampFromDate, getDayStartTimestampFromDate } from "@/i18n/dateUtils";
import type { Ids } from "@/store/lists";
import type { Task } from "./Task";

// Only the timeline of the web client uses the functions below.

/** Returns the start and end of a card. A card with only one date takes the whole day. */
function getTaskTimespan({
  startDate,
  dueDate,
}: Task): readonly [start: number, end: number] | undefined {
  const date = startDate ?? dueDate;
  if (date === null) return undefined;
  return startDate !== null && dueDate !== null
    ? [startDate, dueDate]
    : [getDayStartTimestampFromDate(date), getDayEndTimestampFromDate(date)];
}

/** Returns a timeline item for each card that has a date. Each space has one row. */
export const buildTimelineItemFromTask = (taskIds: Ids, tasks: Table<string, Task>) =>
  taskIds.flatMap((id) => {
    const task = tasks.get(id);
    const span = task && getTaskTimespan(task);
    return span ? [{ id, group: task.projectId, start_time: span[0], end_time: span[1] }] : [];
  });

interface VisibleRange {
  readonly visibleTimeStart: number;
  readonly visibleTimeEnd: number;
}

/** Returns whether a card is in `allowedTaskIds` and overlaps the visible time range. */
export function filterTasksByViewSettings(
  tasks: Table<string, Task>,
  taskId: string,
  { visibleTimeStart, visibleTimeEnd }: VisibleRange,
  allowedTaskIds: Ids,
): boolean {
  const task = tasks.get(taskId);
  const dates = [task?.startDate, task?.dueDate].filter((date) => date != null);
  return (
    allowedTaskIds.includes(taskId) &&
    dates.length > 0 &&
    Math.min(...dates) <= visibleTimeEnd &&
    Math.max(...dates) >= visibleTimeStart
  );
}
