import { Map as Table } from "immutable";
import { isNativeApp } from "@/platform/platformInfo";
import type { Ids } from "@/store/lists";
import type { NotificationCenterOpenTimes } from "./actions";
import type { Notification, NotificationExternalData } from "./Notification";
import {
  actionNotificationTypes,
  allNotificationTypes,
  chatNotificationTypes,
  NotificationCenterType,
  NotificationType,
  projectCounterNotificationTypes,
} from "./notificationEnums";
import type { UnreadIdsByContainer } from "./parseUnreadNotifications";

const typesByCenter: Readonly<Record<NotificationCenterType, readonly NotificationType[]>> = {
  CHAT: chatNotificationTypes,
  ACTION_BASED: actionNotificationTypes,
  ALL: allNotificationTypes,
};

/** Returns the notification types that a center lists. Without a center, returns an empty list. */
export const getNotificationTypesByNotificationCenterType = (
  centerType: NotificationCenterType | undefined,
): readonly NotificationType[] => (centerType ? typesByCenter[centerType] : []);

/**
 * Returns the notification center for a type of notification. In the web client, messages in spaces
 * and conversations belong to no center, so the result is null.
 */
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

/** Types that are visible in lists other than the notification centers. */
const visibleNotificationTypes = Object.values(NotificationType).filter(
  (type) => type !== NotificationType.GLOBAL,
);

/** Changes to these properties of a card are not worth a notification. */
export const excludedTaskChangeProperties: readonly unknown[] = ["description", "source"];

const hiddenChangesByType: Readonly<Partial<Record<NotificationType, readonly unknown[]>>> = {
  [NotificationType.TASK_UPDATED]: excludedTaskChangeProperties,
  [NotificationType.PROJECT_UPDATED]: ["description", "name", "color"],
};

/** Whether a list shows the notification. Lists hide it if the first change is unimportant. */
export function isNotificationVisible(
  { type, isArchived }: Notification,
  { changedProps }: NotificationExternalData,
  centerType?: NotificationCenterType,
): boolean {
  // Messages in spaces and conversations are shown as a number of unread messages, not in a list.
  if (isArchived || type === undefined || type === NotificationType.CONVERSATION_MESSAGE_SENT) {
    return false;
  }
  const types = centerType ? typesByCenter[centerType] : visibleNotificationTypes;
  return (
    types.includes(type) && !hiddenChangesByType[type]?.includes(changedProps?.[0]?.propertyName)
  );
}

/**
 * Whether the user can open the space of the notification. Returns true if the notification belongs
 * to no space, and false if its data is not loaded.
 */
export const hasAccessToNotification = (
  accessibleProjectIds: Ids,
  data: NotificationExternalData | undefined,
): boolean =>
  data !== undefined && (!data.projectId || accessibleProjectIds.includes(data.projectId));

/** Returns the initial times when notification centers were last opened. Null means "never". */
export const getInitialUserLatestNotificationCenterDisplays = (value: number | null = null) => ({
  CHAT: value,
  ACTION_BASED: value,
  ALL: value,
});

const initialOpenTimes: NotificationCenterOpenTimes = Table(
  getInitialUserLatestNotificationCenterDisplays(),
);

export const getUserLatestNotificationCenterDisplays = (
  displays: Table<string, NotificationCenterOpenTimes>,
  organizationId: string | null | undefined,
): NotificationCenterOpenTimes => displays.get(organizationId ?? "", initialOpenTimes);

/**
 * Returns the time when the user last opened a notification center. If no center is given, returns
 * the earliest of these times for all centers. Returns null if a center was never opened.
 */
export function getLatestNotificationCenterDisplayTimestamp(
  centerType: NotificationCenterType | null,
  displays: NotificationCenterOpenTimes,
): number | null {
  if (centerType) return displays.get(centerType, null);
  const times = [...displays.values()];
  return times.includes(null) ? null : Math.min(...times.map(Number));
}

/** Whether the user has opened the notification center since the notification was created. */
export function checkWasNotificationDisplayedBefore(
  displays: NotificationCenterOpenTimes,
  type: NotificationType | undefined,
  createdAt: number,
): boolean {
  const displayedAt = getLatestNotificationCenterDisplayTimestamp(
    getNotificationCenterTypeByNotificationType(type),
    displays,
  );
  return !!displayedAt && displayedAt >= createdAt;
}

/** Counts the unread messages in a space or conversation, without those in the chats of cards. */
export const getProjectUnreadMessagesCount = (
  projectId: string,
  chronology: UnreadIdsByContainer | undefined,
  types: Table<string, NotificationType>,
): number =>
  (chronology?.get(projectId) ?? []).filter((id) => {
    const type = types.get(id);
    return type !== undefined && projectCounterNotificationTypes.includes(type);
  }).length;
