import { getDayEndTimestampFromDate, getDayStartTimestampFromDate } from "@/i18n/dateUtils";
import { i18n } from "@/i18n/i18nSetup";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { put, select, type Workflow } from "@/store/effects";
import { HumanMessageKind } from "@/store/results/actionResult";
import { tasksActions, type TasksAction } from "./actions";
import { tasksSelectors } from "./selectors";
import type { Task } from "./Task";

type Dates = Pick<Task, "startDate" | "dueDate">;

function* selectDates(taskId: string): Workflow<Dates> {
  return {
    startDate: yield* select(tasksSelectors.selectTaskStartDate, { taskId }),
    dueDate: yield* select(tasksSelectors.selectTaskDueDate, { taskId }),
  };
}

/** Returns false and shows an alert if the start date is after the due date. */
export function* validateTaskDates({ startDate, dueDate }: Dates): Workflow<boolean> {
  if (!startDate || !dueDate || startDate <= dueDate) return true;
  const text = i18n.t("Card start date must be earlier than due date");
  yield* put(popUpAlertsActions.onAddAlert(createAlertContent(HumanMessageKind.error, text)));
  return false;
}

/** Changes the dates of a card. Shows an alert instead if the start would be after the due date. */
function* changeDates(taskId: string, changes: Partial<Dates>, ignoreDebounce?: boolean): Workflow {
  const dates = { ...(yield* selectDates(taskId)), ...changes };
  if (!(yield* validateTaskDates(dates))) return;
  yield* put(tasksActions.onTaskUpdate(taskId, changes, ignoreDebounce));
}

export const onChangeDueDate = ({
  payload: { taskId, dueDate, ignoreDebounce },
}: TasksAction<"onChangeDueDate">): Workflow => changeDates(taskId, { dueDate }, ignoreDebounce);

// Only the calendars of the web client use the workflows below.

export const onChangeStartDate = ({
  payload: { taskId, startDate, ignoreDebounce },
}: TasksAction<"onChangeStartDate">): Workflow =>
  changeDates(taskId, { startDate }, ignoreDebounce);

/** Moves one date of a card. If the other is missing, it becomes the start or end of the day. */
export function* onResizeTaskTimePeriod({
  payload: { taskId, timestamp, edge },
}: TasksAction<"onResizeTaskTimePeriod">): Workflow {
  const { startDate, dueDate } = yield* selectDates(taskId);
  yield* changeDates(
    taskId,
    edge === "left"
      ? {
          startDate: timestamp,
          dueDate: dueDate ?? getDayEndTimestampFromDate(startDate ?? timestamp),
        }
      : {
          startDate: startDate ?? getDayStartTimestampFromDate(dueDate ?? timestamp),
          dueDate: timestamp,
        },
  );
}

/** Moves a card, and keeps its duration. If a date is missing, the card takes the whole day. */
export function* onMoveTaskTimespan({
  payload: { taskId, startDate, ignoreDebounce },
}: TasksAction<"onMoveTaskTimespan">): Workflow {
  const before = yield* selectDates(taskId);
  const dates =
    before.startDate !== null && before.dueDate !== null
      ? { startDate, dueDate: before.dueDate + startDate - before.startDate }
      : {
          startDate: getDayStartTimestampFromDate(startDate),
          dueDate: getDayEndTimestampFromDate(startDate),
        };
  yield* changeDates(taskId, dates, ignoreDebounce);
}
