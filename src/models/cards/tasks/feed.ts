import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { tasksActions } from "./actions";

export const tasksFeedHandlers = {
  [EntityType.TASK_DATA]: {
    INSERT: tasksActions.onCreateTaskData,
    UPDATE: tasksActions.onUpdateTaskData,
  },
  [EntityType.TASK_CHANGED_PROPS]: { INSERT: tasksActions.onUpdateTaskData },
  [EntityType.TASK_PERSON]: {
    INSERT: tasksActions.onAddTaskPerson,
    UPDATE: tasksActions.onUpdateTaskPerson,
    DELETE: tasksActions.onRemoveTaskPerson,
  },
  [EntityType.TASK_FOLLOWER]: {
    INSERT: ({ entityId, body }) => tasksActions.onAddTaskFollower(entityId, body),
    DELETE: ({ entityId, body }) => tasksActions.onRemoveTaskFollower(entityId, body),
  },
  // INSERT and DELETE messages both contain the complete list of attachments.
  [EntityType.TASK_ATTACHMENTS_IDS]: {
    INSERT: ({ entityId, body }) => tasksActions.onCreateTaskAttachmentsIds(entityId, body),
    DELETE: ({ entityId, body }) => tasksActions.onCreateTaskAttachmentsIds(entityId, body),
  },
  [EntityType.EXTENSION_DATA_TASK_VOTING_REACTION]: {
    INSERT: tasksActions.onUpdateTaskReactionData,
    UPDATE: tasksActions.onUpdateTaskReactionData,
    DELETE: tasksActions.onRemoveTaskReactionData,
  },
} satisfies FeedHandlers;
