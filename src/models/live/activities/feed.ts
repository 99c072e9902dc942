import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { activitiesActions } from "./actions";

export const activitiesFeed = {
  [EntityType.ACTIVITY_DATA]: {
    INSERT: ({ entityId, body }) => activitiesActions.onCreateActivityData(entityId, body),
  },
} satisfies FeedRows;
