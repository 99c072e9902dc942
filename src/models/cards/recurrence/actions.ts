/*
 * Defines the actions that change recurrence settings and the links between cards. One group
 * carries the user's edits and their success, the other accepts raw relations and converts them
 * here, so that reducers receive records or plain ids.
 */
import type { Map as Table } from "immutable";
import { defineActions } from "@/store/actions";
import { text } from "@/store/records";
import {
  flattenRecurrenceSettings,
  TaskRecurrenceLink,
  TaskRecurrenceSettings,
} from "./TaskRecurrenceSettings";

const createDeletionPayload = (recurrenceId: string) => ({ recurrenceId });

/** Actions for cards that are repeated, for example every week. */
export const taskRecurrenceActions = defineActions("TaskRecurrenceModel", {
  // Only the card id is required. If the settings have no id, the workflow generates one.
  onSetTaskRecurrence: (settings: Partial<TaskRecurrenceSettings> & { readonly taskId: string }) =>
    settings,
  onSetTaskRecurrenceSuccess: (settings: TaskRecurrenceSettings) => settings,
  onDeleteTaskRecurrenceSettings: createDeletionPayload,
  onDeleteTaskRecurrenceSettingsSuccess: createDeletionPayload,

  // Data from the service

  onUpdateTaskRecurrenceSettingsData: (relation: unknown) =>
    TaskRecurrenceSettings.from(flattenRecurrenceSettings(relation)),
  // Only the two ids are needed to delete, and a missing one becomes an empty string.
  onDeleteTaskRecurrenceSettingsData: (relation: unknown) => {
    const { id, taskId } = flattenRecurrenceSettings(relation);
    return { id: text(id) ?? "", taskId: text(taskId) ?? "" };
  },
  onUpdateTaskRecurrenceDependencyData: TaskRecurrenceLink.from,
  onDeleteTaskRecurrenceDependencyData: (relation: unknown) => {
    const { taskId, targetTaskId } = TaskRecurrenceLink.from(relation);
    return { taskId, targetTaskId };
  },
  // Takes links of many cards at once, in the form that parseTaskRecurrencyDependency returns.
  onBatchRecurrenceDedependency: (settingsIdByCard: Table<string, string>) => settingsIdByCard,
});

export type TaskRecurrenceAction<Name extends keyof typeof taskRecurrenceActions> = ReturnType<
  (typeof taskRecurrenceActions)[Name]
>;
