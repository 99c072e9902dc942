import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { usersActions } from "./actions";

export const usersFeedHandlers = {
  [EntityType.USER_DATA]: {
    INSERT: usersActions.onCreateUserData,
    UPDATE: usersActions.onUpdateUserData,
  },
} satisfies FeedHandlers;
