import { Map as Table } from "immutable";
import { isNativeApp } from "@/platform/platformInfo";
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

/** The center that lists notifications of a type; none for messages of spaces and conversations. */
export function getNotificationCenterTypeByNotificationType(
  type: NotificationType | undefined,
): NotificationCenterType | null {
  if (isNativeApp()) return NotificationCenterType.ALL;
  const { ACTION_BASED, CHAT } = NotificationCenterType;
  return (
    [ACTION_BASED, CHAT].find(
      (center) => type !== undefined && typesByCenter[center].includes(type),
    ) ?? null
  );
}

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

/** When the person has opened each center, until the service says so. */
export const getInitialUserLatestNotificationCenterDisplays = (value: number | null = null) => ({
  CHAT: value,
  ACTION_BASED: value,
  ALL: value,
});

const neverDisplayed: NotificationCenterDisplays = Table(
  getInitialUserLatestNotificationCenterDisplays(),
);

export const getUserLatestNotificationCenterDisplays = (
  displays: Table<string, NotificationCenterDisplays>,
  organizationId: string | null | undefined,
): NotificationCenterDisplays => displays.get(organizationId ?? "", neverDisplayed);

/** When the person last opened a center; since when all of them were opened, if none is named. */
export function getLatestNotificationCenterDisplayTimestamp(
  centerType: NotificationCenterType | null,
  displays: NotificationCenterDisplays,
): number | null {
  if (centerType) return displays.get(centerType, null);
  const times = [...displays.values()];
  return times.includes(null) ? null : Math.min(...times.map(Number));
}

/** Whether the person has opened its notification center since the notification came. */
export function checkWasNotificationDisplayedBefore(
  displays: NotificationCenterDisplays,
  type: NotificationType | undefined,
  createdAt: number,
): boolean {
  const displayedAt = getLatestNotificationCenterDisplayTimestamp(
    getNotificationCenterTypeByNotificationType(type),
    displays,
  );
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
