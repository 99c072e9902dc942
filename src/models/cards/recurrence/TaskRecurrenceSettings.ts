import { Map as Table } from "immutable";
import { extensionDataKeys } from "@/models/workspaces/extensions/extensionEnums";
import {
  anything,
  defineRecord,
  field,
  fieldsOf,
  isObject,
  listOf,
  text,
  type RecordOf,
} from "@/store/records";

/** When and where a card comes back. What the values mean, the service and the editing view settle. */
export const TaskRecurrenceSettings = defineRecord({
  id: field(text),
  taskId: field(text),
  targetTaskListId: field(text),
  periodType: field(anything),
  interval: field(anything),
  dayOfMonth: field(anything),
  month: field(anything),
  weekDays: field(anything),
  nextRecurrenceAt: field(anything),
  position: field(anything),
  updateDueDate: field(anything),
  dueDateOffset: field(anything),
  dueDateOffsetPeriod: field(anything),
});
export type TaskRecurrenceSettings = RecordOf<typeof TaskRecurrenceSettings>;

/** The service keeps most fields together in a value of their own. */
export function flattenSettings(relation: unknown) {
  const { id, nextRecurrenceAt, taskId, value } = fieldsOf(relation);
  return { id, nextRecurrenceAt, taskId, ...fieldsOf(value) };
}

/** Two cards that come back by the same settings. */
export const TaskRecurrenceDependency = defineRecord({
  taskId: field(text, ""),
  targetTaskId: field(text, ""),
  recurrencySettingsId: field(text, ""),
});

const relationsOf = (extensionsData: unknown, key: string) =>
  listOf((relation) => (isObject(relation) ? relation : undefined))(
    fieldsOf(extensionsData)[key],
  ) ?? [];

export function parseTaskRecurrency(extensionsData: unknown) {
  const [settings] = relationsOf(extensionsData, extensionDataKeys.TASK_RECURRENCE_SETTINGS);
  return settings && flattenSettings(settings);
}

/** From each card to the settings that it shares with another. */
export const parseTaskRecurrencyDependency = (extensionsData: unknown): Table<string, string> =>
  Table(
    relationsOf(extensionsData, extensionDataKeys.TASK_RECURRENCE_DEPENDENCY).flatMap(
      (relation) => {
        const { taskId, targetTaskId, recurrencySettingsId } =
          TaskRecurrenceDependency.from(relation);
        return [taskId, targetTaskId].map((id) => [id, recurrencySettingsId] as const);
      },
    ),
  );
