import type { FeedMessage } from "../../../client/ActivityFeed";
import { ActivityType, EntityType, type OperationType } from "../../../client/entityEnums";
import type { EntityActivity } from "../../../client/FeedActivity";
import { reportError } from "../../../client/reportError";
import type { AnyAction } from "../../../store/actions";
import { appActions } from "../../../store/app/actions";
import { flag, isObject, text } from "../../../store/records";
import { guestsFeed } from "../../accounts/guests/feed";
import { usersActions } from "../../accounts/users/actions";
import { usersFeed } from "../../accounts/users/feed";
import { listsFeed } from "../../cards/lists/feed";
import { tasksFeed } from "../../cards/tasks/feed";
import { filesFeed } from "../../chat/files/feed";
import { messagesFeed } from "../../chat/messages/feed";
import { projectsFeed } from "../../spaces/projects/feed";
import { checklistsFeed } from "../../views/checklists/feed";
import { tagsFeed } from "../../views/tags/feed";
import { extensionsFeed } from "../../workspaces/extensions/feed";
import { organizationsFeed } from "../../workspaces/organizations/feed";
import { activitiesFeed } from "../activities/feed";
import { notificationsActions } from "../notifications/actions";
import { notificationsFeed } from "../notifications/feed";
import { getNotificationRecordFromRestResponse } from "../notifications/Notification";
import type { FeedRows } from "./FeedRows";

/** What each change of an entity becomes, from the rows that the domains bring. */
const entityOperationTable: FeedRows = {
  ...organizationsFeed,
  ...usersFeed,
  ...projectsFeed,
  ...guestsFeed,
  ...listsFeed,
  ...tasksFeed,
  ...checklistsFeed,
  ...messagesFeed,
  ...activitiesFeed,
  ...tagsFeed,
  ...filesFeed,
  ...notificationsFeed,
  ...extensionsFeed,
  [EntityType.APP_VERSION]: { INSERT: appActions.onReceiveNewAppVersion },
};

/** The action that an activity becomes; none for what this client has no use for. */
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
  // The domains file what they learn under this id.
  const entityId = text(activity.entityId) ?? "";
  return entityOperationTable[entityType]?.[operation]?.({ ...activity, entityId });
}

function getOnlineStatusAction(activity: FeedMessage): AnyAction | undefined {
  const userId = text(activity["userId"]);
  const isOnline = flag(activity["isOnline"]);
  if (userId === undefined || isOnline === undefined) return undefined;
  return usersActions.onSetIsUserOnline(userId, isOnline);
}

/** What the notification is for the app is laid over what it is for everybody. */
function getNotificationAction({ notification, inApp }: FeedMessage): AnyAction | undefined {
  if (!isObject(notification)) return undefined;
  const record = getNotificationRecordFromRestResponse({
    ...notification,
    ...(isObject(inApp) && inApp),
  });
  return notificationsActions.onUpdateNotificationData(record, notification["data"]);
}
