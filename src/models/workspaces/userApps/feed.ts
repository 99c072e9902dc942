import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { userAppsActions } from "./actions";

export const userAppsFeed = {
  [EntityType.EXTENSION_APP]: {
    INSERT: userAppsActions.onCreateUserAppData,
    DELETE: userAppsActions.onDeleteUserAppData,
  },
  [EntityType.EXTENSION_USER_IN_APP]: {
    INSERT: ({ body }) => userAppsActions.onCreateUserInApp(body),
    DELETE: ({ body }) => userAppsActions.onDeleteUserInApp(body),
  },
} satisfies FeedRows;
