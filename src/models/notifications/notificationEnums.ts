/** What happened. The service sends the number. */
export const NotificationType = {
  TASK_CREATED: 0,
  TASK_UPDATED: 1,
  USER_ADDED_TO_PROJECT: 2,
  USER_REMOVED_FROM_PROJECT: 3,
  PROJECT_UPDATED: 4,
  USER_ASSIGNED_TO_TASK: 5,
  USER_UNASSIGNED_FROM_TASK: 6,
  TASK_LIST_CREATED: 7,
  TASK_LIST_UPDATED: 8,
  /** In a card's chat. */
  TASK_MESSAGE_SENT: 9,
  FILE_ATTACHED_TO_TASK: 10,
  /** In the chat of a space or conversation. */
  CONVERSATION_MESSAGE_SENT: 11,
  USER_MENTIONED: 12,
  /** A whole group was called, and the person belongs to it. */
  HAIL_MENTIONED: 13,
  DUE_DATE_REMINDER: 14,
  /** From the service to everybody. */
  GLOBAL: 15,
  /** Somebody joined the workspace through the person's link. */
  INVITATION_JOINED: 16,
  USER_ASSIGNED_TO_CHECKLIST_ITEM: 17,
  USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES: 18,
} as const;
export type NotificationType = (typeof NotificationType)[keyof typeof NotificationType];

export const chatNotificationTypes: readonly NotificationType[] = [
  NotificationType.TASK_MESSAGE_SENT,
  NotificationType.USER_MENTIONED,
  NotificationType.HAIL_MENTIONED,
];

/** What counts as an unread message of a space or conversation. */
export const projectCounterNotificationTypes: readonly NotificationType[] = [
  NotificationType.CONVERSATION_MESSAGE_SENT,
  NotificationType.USER_MENTIONED,
  NotificationType.HAIL_MENTIONED,
];

export const actionNotificationTypes: readonly NotificationType[] = [
  NotificationType.TASK_CREATED,
  NotificationType.TASK_UPDATED,
  NotificationType.USER_ADDED_TO_PROJECT,
  NotificationType.USER_REMOVED_FROM_PROJECT,
  NotificationType.PROJECT_UPDATED,
  NotificationType.USER_ASSIGNED_TO_TASK,
  NotificationType.USER_UNASSIGNED_FROM_TASK,
  NotificationType.TASK_LIST_CREATED,
  NotificationType.TASK_LIST_UPDATED,
  NotificationType.FILE_ATTACHED_TO_TASK,
  NotificationType.DUE_DATE_REMINDER,
  NotificationType.GLOBAL,
  NotificationType.INVITATION_JOINED,
  NotificationType.USER_ASSIGNED_TO_CHECKLIST_ITEM,
  NotificationType.USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES,
];

/** What a notification center lists: all but the messages of spaces and conversations. */
export const allNotificationTypes: readonly NotificationType[] = [
  ...chatNotificationTypes,
  ...actionNotificationTypes,
];

/** What a person wants to be notified of in one space or conversation. */
export const ChatNotificationSettingsType = {
  ALL: "all",
  /** Where nothing is set. */
  ONLY_MENTIONS: "onlyMentions",
  NOTHING: "nothing",
} as const;
export type ChatNotificationSettingsType =
  (typeof ChatNotificationSettingsType)[keyof typeof ChatNotificationSettingsType];

/** What kind of device is registered for push messages. */
export const DeviceType = {
  BROWSER: "browser",
  DESKTOP_APP: "desktopApp",
  MOBILE: "mobile",
  ANDROID: "android",
  IOS: "ios",
} as const;
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType];

/** The ways in which notifications reach a person, each a setting of the workspace. */
export const NotificationMethod = {
  EMAIL: "emailNotifications",
  PUSH: "pushNotifications",
  MOBILE: "mobileNotifications",
  SOUND: "soundNotifications",
} as const;
export type NotificationMethod = (typeof NotificationMethod)[keyof typeof NotificationMethod];

/** As what the usage events know a change of each. */
export const notificationMethodTrackingNames: Readonly<Record<NotificationMethod, string>> = {
  emailNotifications: "notification",
  mobileNotifications: "notification",
  soundNotifications: "notification",
  pushNotifications: "push-notification",
};

/** The phone has one center for all; the web client splits them. */
export const NotificationCenterType = {
  CHAT: "CHAT",
  ACTION_BASED: "ACTION_BASED",
  ALL: "ALL",
} as const;
export type NotificationCenterType =
  (typeof NotificationCenterType)[keyof typeof NotificationCenterType];
