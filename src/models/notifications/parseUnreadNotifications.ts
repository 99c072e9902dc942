import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import {
  anything,
  defineRecord,
  field,
  listOf,
  nullable,
  number,
  oneOf,
  text,
} from "@/store/records";
import { groupIntoTable } from "@/store/tables";
import { NotificationExternalData } from "./Notification";
import { NotificationType } from "./notificationEnums";

/**
 * Ids of unread notifications, by the id of the space, conversation or card to which they belong,
 * or by null if there is no such object. Each list starts with the oldest notification.
 */
export type UnreadIdsByContainer = Table<string | null, Ids>;

export interface UnreadNotifications {
  /**
   * Unread notifications by workspace id. Only this table says what is unread: the other tables
   * also contain notifications that the user has read in the meantime.
   */
  readonly unreadNotificationsChronology: Table<string | null, UnreadIdsByContainer>;
  readonly unreadNotificationsTypes: Table<string, NotificationType>;
  readonly unreadNotificationsCreationTimestamp: Table<string, number>;
  readonly notificationsExternalData: Table<string, NotificationExternalData>;
}

const UnreadNotification = defineRecord({
  notificationId: field(text, ""),
  notificationType: field(oneOf(NotificationType)),
  createdAt: field(number, 0),
  organizationId: field(nullable(text), null),
  containerId: field(nullable(text), null),
  data: field(anything),
});

/** Converts the service's list of unread notifications in all workspaces to tables. */
export function parseUnreadNotifications(list: unknown): UnreadNotifications {
  const items = (listOf(UnreadNotification.read)(list) ?? [])
    .map(UnreadNotification.make)
    .filter(({ notificationId }) => notificationId);
  return {
    unreadNotificationsChronology: groupIntoTable(
      items.map((item) => [item.organizationId, item]),
    ).map((workspaceItems) =>
      groupIntoTable(workspaceItems.map((item) => [item.containerId, item.notificationId])),
    ),
    unreadNotificationsTypes: Table(
      items.flatMap(({ notificationId, notificationType }) =>
        notificationType === undefined ? [] : [[notificationId, notificationType]],
      ),
    ),
    unreadNotificationsCreationTimestamp: Table(
      items.map(({ notificationId, createdAt }) => [notificationId, createdAt]),
    ),
    notificationsExternalData: Table(
      items.map(({ notificationId, data }) => [
        notificationId,
        NotificationExternalData.from(data),
      ]),
    ),
  };
}
