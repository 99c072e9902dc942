import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { taskRecurrenceActions as actions } from "./actions";

const tellSettings = ({ body }: EntityActivity) => actions.onUpdateTaskRecurrenceSettingsData(body);

export const taskRecurrenceFeed = {
  [EntityType.EXTENSION_DATA_TASK_RECURRENCE_SETTINGS]: {
    INSERT: tellSettings,
    UPDATE: tellSettings,
    DELETE: ({ body }) => actions.onDeleteTaskRecurrenceSettingsData(body),
  },
  [EntityType.EXTENSION_DATA_TASK_RECURRENCE_DEPENDENCY]: {
    INSERT: ({ body }) => actions.onUpdateTaskRecurrenceDependencyData(body),
    DELETE: ({ body }) => actions.onDeleteTaskRecurrenceDependencyData(body),
  },
} satisfies FeedRows;
