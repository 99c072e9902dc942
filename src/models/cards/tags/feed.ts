import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { tagsActions } from "./actions";

export const tagsFeedHandlers = {
  [EntityType.TAG_DATA]: {
    INSERT: tagsActions.onCreateTagData,
    UPDATE: tagsActions.onUpdateTagData,
    DELETE: tagsActions.onDeleteTagData,
  },
  // INSERT and DELETE messages both contain the complete list of tags on the card.
  [EntityType.TASK_TAGS]: {
    INSERT: ({ entityId, body }) => tagsActions.onCreateTagsByObjectId(entityId, body),
    DELETE: ({ entityId, body }) => tagsActions.onUpdateTagsByObjectId(entityId, body),
  },
} satisfies FeedHandlers;
