import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { userAppsActions } from "./actions";

export const userAppsFeedHandlers = {
  [EntityType.EXTENSION_APP]: {
    INSERT: userAppsActions.onCreateUserAppData,
    DELETE: userAppsActions.onDeleteUserAppData,
  },
  [EntityType.EXTENSION_USER_IN_APP]: {
    INSERT: ({ body }) => userAppsActions.onCreateUserInApp(body),
    DELETE: ({ body }) => userAppsActions.onDeleteUserInApp(body),
  },
} satisfies FeedHandlers;
