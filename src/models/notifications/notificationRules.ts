import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import type { NotificationCenterDisplays } from "./actions";
import type { Notification, NotificationExternalData } from "./Notification";
import {
  actionNotificationTypes,
  allNotificationTypes,
  chatNotificationTypes,
  NotificationCenterType,
  NotificationType,
  projectCounterNotificationTypes,
} from "./notificationEnums";
import type { UnreadChronology } from "./parseUnreadNotifications";

const typesByCenter: Readonly<Record<NotificationCenterType, readonly NotificationType[]>> = {
  CHAT: chatNotificationTypes,
  ACTION_BASED: actionNotificationTypes,
  ALL: allNotificationTypes,
};

/** What a notification center is about; nothing where none is named. */
export const getNotificationTypesByNotificationCenterType = (
  centerType: NotificationCenterType | undefined,
): readonly NotificationType[] => (centerType ? typesByCenter[centerType] : []);

/** What a list shows that belongs to no center. */
const visibleNotificationTypes = Object.values(NotificationType).filter(
  (type) => type !== NotificationType.GLOBAL,
);

/** Changes of a card that nobody needs to hear of. */
export const excludedTaskChangeProperties: readonly unknown[] = ["description", "source"];

const excludedChanges: Readonly<Partial<Record<NotificationType, readonly unknown[]>>> = {
  [NotificationType.TASK_UPDATED]: excludedTaskChangeProperties,
  [NotificationType.PROJECT_UPDATED]: ["description", "name", "color"],
};

/** Whether a list shows the notification. Of several changes the first one decides. */
export function isNotificationVisible(
  { type, isArchived }: Notification,
  { changedProps }: NotificationExternalData,
  centerType?: NotificationCenterType,
): boolean {
  // Messages in the chats of spaces and conversations are counted there, and listed nowhere.
  if (isArchived || type === undefined || type === NotificationType.CONVERSATION_MESSAGE_SENT) {
    return false;
  }
  const types = centerType ? typesByCenter[centerType] : visibleNotificationTypes;
  return types.includes(type) && !excludedChanges[type]?.includes(changedProps?.[0]?.propertyName);
}

/** What happened in a space that the phone does not know, or of which nothing is known, stays hidden. */
export const hasAccessToNotification = (
  accessibleProjectIds: Ids,
  data: NotificationExternalData | undefined,
): boolean =>
  data !== undefined && (!data.projectId || accessibleProjectIds.includes(data.projectId));

const neverDisplayed: NotificationCenterDisplays = Table({
  CHAT: null,
  ACTION_BASED: null,
  ALL: null,
});

export const getUserLatestNotificationCenterDisplays = (
  displays: Table<string, NotificationCenterDisplays>,
  organizationId: string | null | undefined,
): NotificationCenterDisplays => displays.get(organizationId ?? "", neverDisplayed);

/** Whether the person has opened the notification center since the notification came. */
export function checkWasNotificationDisplayedBefore(
  displays: NotificationCenterDisplays,
  createdAt: number,
): boolean {
  const displayedAt = displays.get(NotificationCenterType.ALL);
  return !!displayedAt && displayedAt >= createdAt;
}

/** Those in the chats of the space's cards count for the cards. */
export const getProjectUnreadMessagesCount = (
  projectId: string,
  chronology: UnreadChronology | undefined,
  types: Table<string, NotificationType>,
): number =>
  (chronology?.get(projectId) ?? []).filter((id) => {
    const type = types.get(id);
    return type !== undefined && projectCounterNotificationTypes.includes(type);
  }).length;
