import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { usersStatusActions } from "./actions";

export const usersStatusFeedHandlers = {
  [EntityType.USER_STATUS_DATA]: {
    INSERT: usersStatusActions.onCreateUserStatusData,
    UPDATE: usersStatusActions.onUpdateUserStatusData,
    DELETE: usersStatusActions.onDeleteUserStatusData,
  },
} satisfies FeedHandlers;
