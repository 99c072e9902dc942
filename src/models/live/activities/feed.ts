/*
 * Maps the insertion of an activity in the live feed to the action that stores it.
 */
import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { activitiesActions } from "./actions";

export const activitiesFeedHandlers = {
  [EntityType.ACTIVITY_DATA]: {
    INSERT: ({ entityId, body }) => activitiesActions.onCreateActivityData(entityId, body),
  },
} satisfies FeedHandlers;
