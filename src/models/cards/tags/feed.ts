import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { tagsActions } from "./actions";

export const tagsFeed = {
  [EntityType.TAG_DATA]: {
    INSERT: tagsActions.onCreateTagData,
    UPDATE: tagsActions.onUpdateTagData,
    DELETE: tagsActions.onDeleteTagData,
  },
  // Both tell all tags that the card has now.
  [EntityType.TASK_TAGS]: {
    INSERT: ({ entityId, body }) => tagsActions.onCreateTagsByObjectId(entityId, body),
    DELETE: ({ entityId, body }) => tagsActions.onUpdateTagsByObjectId(entityId, body),
  },
} satisfies FeedRows;
