export interface Notification {
  readonly id: string;
  /** Who gets it. */
  readonly userId: string;
  readonly organizationId: string;
  readonly notificationType: number;
  readonly createdAt: number;
  readonly actorId: string;
  /** The space, conversation or card that counts it as unread. */
  readonly containerId: string;
  readonly readAt: number | null;
  readonly isArchived: boolean;
  /** The ids and names of all that it is about. */
  readonly data: Readonly<Record<string, string | null>>;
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
