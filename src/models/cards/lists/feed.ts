import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { fieldsOf, text } from "@/store/records";
import { listsActions } from "./actions";

const userIdOf = (follower: unknown) => text(fieldsOf(follower).userId) ?? "";

export const listsFeed = {
  [EntityType.TASK_LIST]: {
    INSERT: ({ body }) => listsActions.onCreateListData(body),
    UPDATE: ({ body }) => listsActions.onUpdateListData(body),
  },
  [EntityType.TASK_LIST_FOLLOWER]: {
    INSERT: ({ entityId, body }) =>
      listsActions.onAddUserToTaskListFollowersData(entityId, userIdOf(body)),
    DELETE: ({ entityId, body }) =>
      listsActions.onRemoveUserFromTaskListFollowersData(entityId, userIdOf(body)),
  },
} satisfies FeedRows;
