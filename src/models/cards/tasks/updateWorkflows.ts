import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { timestampToDate } from "@/i18n/dateUtils";
import { i18n } from "@/i18n/i18nSetup";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { send } from "@/store/edits/edit";
import { put, select, type Workflow } from "@/store/effects";
import { trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { changeDescription, selectKnownDescriptions } from "./changeDescription";
import { tasksSelectors } from "./selectors";
import type { Task } from "./Task";
import { TaskStatus } from "./taskEnums";

const { restApiClient } = VendaroClient;

/**
 * The fields that `updateTask` must send. Excluded are the position, which changes only by moving
 * the card, the description, which is first merged with newer text, and fields that never change.
 */
type EditedField = Exclude<
  keyof Task,
  "order" | "taskListId" | "projectId" | "id" | "creatorId" | "sourceMessageId" | "description"
>;

/**
 * Sends the changed fields of a card. If the service refuses them, an alert appears, but the
 * changes stay visible until the card is fetched again.
 */
export function* updateTask(taskId: string, taskFields: Partial<Task>): Workflow {
  const isDone = yield* trackRequest(
    "updateTask",
    taskId,
    function* () {
      const { name, description, isArchived, progress, dueDate, startDate } = taskFields;
      const fields = {
        name,
        isArchived,
        status: getStatusForProgress(progress) ?? taskFields.status,
        progress,
        dueDate: dueDate && timestampToDate(dueDate),
        startDate: startDate && timestampToDate(startDate),
      } satisfies Record<EditedField, unknown>;
      if (description === undefined) yield* send(restApiClient.updateTask, taskId, fields);
      else {
        const knownTexts = yield* select(selectKnownDescriptions, taskId);
        yield* send(changeDescription, taskId, { ...fields, description, knownTexts });
      }
    },
    { data: { taskId, taskFields } },
  );
  if (!isDone) return;
  trackTaskEdits(taskFields);
  if (taskFields.isArchived) yield* showArchivedAlert(taskId);
}

/** Sends the progress and status of a card. No alert appears if this fails. */
export const sendCardProgress = (taskId: string, { progress, status }: Partial<Task>) =>
  send(restApiClient.updateTask, taskId, { progress, status });

function getStatusForProgress(progress: number | undefined): TaskStatus | undefined {
  if (progress === 100) return TaskStatus.COMPLETED;
  return progress === 0 ? TaskStatus.ACTIVE : undefined;
}

function trackTaskEdits(taskFields: Partial<Task>) {
  const changes = Object.keys(taskFields).filter(
    (what) => what !== "isArchived" && what !== "status",
  );
  if (taskFields.progress === 100) changes.push("complete");
  for (const what of changes) UserTracker.track(UserTrackerEvent.cardEdited, { what });
}

function* showArchivedAlert(taskId: string): Workflow {
  const cardName = yield* select(tasksSelectors.selectTaskName, { taskId });
  const text = i18n.t("You've successfully archived card: {{cardName}}", { cardName });
  const alert = createAlertContent(HumanMessageKind.success, text);
  yield* put(popUpAlertsActions.onAddAlert(alert, `task-${taskId}-archived`));
}
