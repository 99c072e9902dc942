/*
 * Translates feed events into store actions, chosen by entity type and then by operation. Inserted
 * and updated settings share one action, because the reducer stores the whole record under its id
 * in both cases. The event body is passed on unparsed, as the action creators convert it.
 */
import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { taskRecurrenceActions as actions } from "./actions";

const createUpdateSettingsAction = ({ body }: EntityActivity) =>
  actions.onUpdateTaskRecurrenceSettingsData(body);

export const taskRecurrenceFeedHandlers = {
  [EntityType.EXTENSION_DATA_TASK_RECURRENCE_SETTINGS]: {
    INSERT: createUpdateSettingsAction,
    UPDATE: createUpdateSettingsAction,
    DELETE: ({ body }) => actions.onDeleteTaskRecurrenceSettingsData(body),
  },
  [EntityType.EXTENSION_DATA_TASK_RECURRENCE_DEPENDENCY]: {
    INSERT: ({ body }) => actions.onUpdateTaskRecurrenceDependencyData(body),
    DELETE: ({ body }) => actions.onDeleteTaskRecurrenceDependencyData(body),
  },
} satisfies FeedHandlers;
