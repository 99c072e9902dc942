import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { userAppsActions, usersActions } from "./actions";

export const usersFeed = {
  [EntityType.USER_DATA]: {
    INSERT: usersActions.onCreateUserData,
    UPDATE: usersActions.onUpdateUserData,
  },
  [EntityType.EXTENSION_USER_IN_APP]: {
    INSERT: ({ body }) => userAppsActions.onCreateUserInApp(body),
  },
} satisfies FeedRows;
