import type { NotificationType } from "@/models/notifications/notificationEnums";

export interface Notification {
  readonly id: string;
  /** Who gets it. */
  readonly userId: string;
  readonly organizationId: string;
  readonly notificationType: NotificationType;
  readonly createdAt: number;
  /** Who caused it; nobody for what the service itself has to say. */
  readonly actorId: string | null;
  /** The space, conversation or card that counts it as unread. */
  readonly containerId: string | null;
  readonly readAt: number | null;
  readonly isArchived: boolean;
  /** The ids and names of all that it is about, and what has changed. */
  readonly data: Readonly<Record<string, unknown>>;
}

/** When a person last opened a notification center. */
export interface NotificationDisplay {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly notificationCenterType: "ALL" | "CHAT" | "ACTION_BASED";
  readonly displayedAt: number;
}

/** What a person wants to hear of a space's or conversation's chat. */
export interface ChatNotificationSettings {
  readonly id: string;
  readonly userId: string;
  readonly objectId: string;
  readonly chatNotificationSettingsType: "all" | "onlyMentions" | "nothing";
}

/** In which ways a person hears of what happens in a workspace. */
export interface NotificationsDeliverySettings {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly emailNotifications: boolean;
  readonly mobileNotifications: boolean;
  readonly pushNotifications: boolean;
  readonly soundNotifications: boolean;
}
