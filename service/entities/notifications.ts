import type { NotificationType } from "@/models/notifications/notificationEnums";

export interface Notification {
  readonly id: string;
  /** Id of the user who receives the notification. */
  readonly userId: string;
  readonly organizationId: string;
  readonly notificationType: NotificationType;
  readonly createdAt: number;
  /** Id of the user who caused the notification. Null for reminders from the service itself. */
  readonly actorId: string | null;
  /** Id of the space, conversation or card whose unread count includes this notification. */
  readonly containerId: string | null;
  readonly readAt: number | null;
  readonly isArchived: boolean;
  /** Ids and names for the notification's text, and the properties that have changed. */
  readonly data: Readonly<Record<string, unknown>>;
}

/** The last time when a user opened a notification center. */
export interface NotificationDisplay {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly notificationCenterType: "ALL" | "CHAT" | "ACTION_BASED";
  readonly displayedAt: number;
}

/** A user's choice of the chat messages that cause notifications, for one space or conversation. */
export interface ChatNotificationSettings {
  readonly id: string;
  readonly userId: string;
  readonly objectId: string;
  readonly chatNotificationSettingsType: "all" | "onlyMentions" | "nothing";
}

/** The channels that a user has chosen for notifications from a workspace. */
export interface NotificationsDeliverySettings {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly emailNotifications: boolean;
  readonly mobileNotifications: boolean;
  readonly pushNotifications: boolean;
  readonly soundNotifications: boolean;
}
