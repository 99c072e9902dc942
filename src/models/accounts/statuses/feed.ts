import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { usersStatusActions } from "./actions";

export const usersStatusFeed = {
  [EntityType.USER_STATUS_DATA]: {
    INSERT: usersStatusActions.onCreateUserStatusData,
    UPDATE: usersStatusActions.onUpdateUserStatusData,
    DELETE: usersStatusActions.onDeleteUserStatusData,
  },
} satisfies FeedRows;
