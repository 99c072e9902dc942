import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { asObject, text } from "@/store/records";
import { listsActions } from "./actions";

const parseFollowerUserId = (follower: unknown) => text(asObject(follower).userId) ?? "";

export const listsFeedHandlers = {
  [EntityType.TASK_LIST]: {
    INSERT: ({ body }) => listsActions.onCreateListData(body),
    UPDATE: ({ body }) => listsActions.onUpdateListData(body),
  },
  [EntityType.TASK_LIST_FOLLOWER]: {
    INSERT: ({ entityId, body }) =>
      listsActions.onAddUserToTaskListFollowersData(entityId, parseFollowerUserId(body)),
    DELETE: ({ entityId, body }) =>
      listsActions.onRemoveUserFromTaskListFollowersData(entityId, parseFollowerUserId(body)),
  },
} satisfies FeedHandlers;
