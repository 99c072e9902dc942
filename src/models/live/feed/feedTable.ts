import type { FeedMessage } from "@/client/ActivityFeed";
import { ActivityType, EntityType, type OperationType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import { reportError } from "@/client/reportError";
import { guestsFeedHandlers } from "@/models/accounts/guests/feed";
import { usersStatusFeedHandlers } from "@/models/accounts/statuses/feed";
import { usersActions } from "@/models/accounts/users/actions";
import { usersFeedHandlers } from "@/models/accounts/users/feed";
import { checklistsFeedHandlers } from "@/models/cards/checklists/feed";
import { listsFeedHandlers } from "@/models/cards/lists/feed";
import { taskRecurrenceFeedHandlers } from "@/models/cards/recurrence/feed";
import { tagsFeedHandlers } from "@/models/cards/tags/feed";
import { tasksFeedHandlers } from "@/models/cards/tasks/feed";
import { filesFeedHandlers } from "@/models/chat/files/feed";
import { messagesFeedHandlers } from "@/models/chat/messages/feed";
import { activitiesFeedHandlers } from "@/models/live/activities/feed";
import { notificationsActions } from "@/models/notifications/actions";
import { notificationsFeedHandlers } from "@/models/notifications/feed";
import { getNotificationRecordFromRestResponse } from "@/models/notifications/Notification";
import { projectsFeedHandlers } from "@/models/spaces/projects/feed";
import { projectStructureFeedHandlers } from "@/models/spaces/structure/feed";
import { extensionsFeedHandlers } from "@/models/workspaces/extensions/feed";
import { integrationsFeedHandlers } from "@/models/workspaces/integrations/feed";
import { jobStatusFeedHandlers } from "@/models/workspaces/jobs/feed";
import { organizationsFeedHandlers } from "@/models/workspaces/organizations/feed";
import { userAppsFeedHandlers } from "@/models/workspaces/userApps/feed";
import type { AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { flag, isObject, text } from "@/store/records";
import type { FeedHandlers } from "./FeedHandlers";

/** Functions from all domains that create an action for a change that the feed reports. */
const entityOperationTable: FeedHandlers = {
  ...organizationsFeedHandlers,
  ...usersFeedHandlers,
  ...usersStatusFeedHandlers,
  ...projectsFeedHandlers,
  ...guestsFeedHandlers,
  ...listsFeedHandlers,
  ...tasksFeedHandlers,
  ...checklistsFeedHandlers,
  ...messagesFeedHandlers,
  ...activitiesFeedHandlers,
  ...tagsFeedHandlers,
  ...filesFeedHandlers,
  ...notificationsFeedHandlers,
  ...extensionsFeedHandlers,
  ...userAppsFeedHandlers,
  ...integrationsFeedHandlers,
  ...jobStatusFeedHandlers,
  ...projectStructureFeedHandlers,
  ...taskRecurrenceFeedHandlers,
  [EntityType.APP_VERSION]: { INSERT: appActions.onReceiveNewAppVersion },
};

/** Returns the action for a feed message, or undefined if the app does not need the message. */
export function getActionFromActivity(activity: FeedMessage): AnyAction | undefined {
  switch (activity.type) {
    case ActivityType.ENTITY:
    case ActivityType.ENTITY_DIFF:
    case ActivityType.MESSAGE:
      return getEntityAction(activity as unknown as EntityActivity);
    case ActivityType.ONLINE_STATUS:
      return getOnlineStatusAction(activity);
    case ActivityType.NOTIFICATION:
      return getNotificationAction(activity);
    default:
      return undefined;
  }
}

const operations: readonly OperationType[] = ["INSERT", "UPDATE", "DELETE"];

function getEntityAction(activity: EntityActivity): AnyAction | undefined {
  const { entityType, operation } = activity;
  if (!Object.hasOwn(entityOperationTable, entityType)) return undefined;
  if (!operations.includes(operation)) {
    reportError(new Error(`Unsupported operation: ${operation}`));
    return undefined;
  }
  // Reducers use this id as a key, so it must be a string even in a malformed message.
  const entityId = text(activity.entityId) ?? "";
  return entityOperationTable[entityType]?.[operation]?.({ ...activity, entityId });
}

function getOnlineStatusAction(activity: FeedMessage): AnyAction | undefined {
  const userId = text(activity["userId"]);
  const isOnline = flag(activity["isOnline"]);
  if (userId === undefined || isOnline === undefined) return undefined;
  return usersActions.onSetIsUserOnline(userId, isOnline);
}

/** Creates an action from a notification. Fields of `inApp` replace those of `notification`. */
function getNotificationAction({ notification, inApp }: FeedMessage): AnyAction | undefined {
  if (!isObject(notification)) return undefined;
  const record = getNotificationRecordFromRestResponse({
    ...notification,
    ...(isObject(inApp) && inApp),
  });
  return notificationsActions.onUpdateNotificationData(record, notification["data"]);
}
