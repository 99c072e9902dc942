import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { usersActions } from "./actions";

export const usersFeed = {
  [EntityType.USER_DATA]: {
    INSERT: usersActions.onCreateUserData,
    UPDATE: usersActions.onUpdateUserData,
  },
} satisfies FeedRows;
