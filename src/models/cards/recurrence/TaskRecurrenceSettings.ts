import { Map as Table } from "immutable";
import { extensionDataKeys } from "@/models/workspaces/extensions/extensionEnums";
import {
  anything,
  defineRecord,
  field,
  asObject,
  isObject,
  listOf,
  text,
  type RecordOf,
} from "@/store/records";

/** Settings for a repeated card. Only the service and the web client interpret the values. */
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

/** Moves the settings that the service nests in `value` to the top level. */
export function flattenRecurrenceSettings(relation: unknown) {
  const { id, nextRecurrenceAt, taskId, value } = asObject(relation);
  return { id, nextRecurrenceAt, taskId, ...asObject(value) };
}

/** A link between two cards that are repeated with the same settings. */
export const TaskRecurrenceLink = defineRecord({
  taskId: field(text, ""),
  targetTaskId: field(text, ""),
  recurrencySettingsId: field(text, ""),
});

const parseExtensionRelations = (extensionsData: unknown, key: string) =>
  listOf((relation) => (isObject(relation) ? relation : undefined))(
    asObject(extensionsData)[key],
  ) ?? [];

export function parseTaskRecurrency(extensionsData: unknown) {
  const [settings] = parseExtensionRelations(
    extensionsData,
    extensionDataKeys.TASK_RECURRENCE_SETTINGS,
  );
  return settings && flattenRecurrenceSettings(settings);
}

/** Returns the ids of shared settings, by card id. */
export const parseTaskRecurrencyDependency = (extensionsData: unknown): Table<string, string> =>
  Table(
    parseExtensionRelations(extensionsData, extensionDataKeys.TASK_RECURRENCE_DEPENDENCY).flatMap(
      (relation) => {
        const { taskId, targetTaskId, recurrencySettingsId } = TaskRecurrenceLink.from(relation);
        return [taskId, targetTaskId].map((id) => [id, recurrencySettingsId] as const);
      },
    ),
  );
