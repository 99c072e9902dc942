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

/** What each kind opens. */
const places: Readonly<Record<NotificationType, "card" | "chat" | "space" | null>> = {
  [NotificationType.TASK_CREATED]: "card",
  [NotificationType.TASK_UPDATED]: "card",
  [NotificationType.USER_ADDED_TO_PROJECT]: "space",
  [NotificationType.USER_REMOVED_FROM_PROJECT]: "space",
  [NotificationType.PROJECT_UPDATED]: "space",
  [NotificationType.USER_ASSIGNED_TO_TASK]: "card",
  [NotificationType.USER_UNASSIGNED_FROM_TASK]: "card",
  [NotificationType.TASK_LIST_CREATED]: "space",
  [NotificationType.TASK_LIST_UPDATED]: "space",
  [NotificationType.TASK_MESSAGE_SENT]: "chat",
  [NotificationType.FILE_ATTACHED_TO_TASK]: "card",
  [NotificationType.CONVERSATION_MESSAGE_SENT]: "chat",
  [NotificationType.USER_MENTIONED]: "chat",
  [NotificationType.HAIL_MENTIONED]: "chat",
  [NotificationType.DUE_DATE_REMINDER]: "card",
  [NotificationType.GLOBAL]: null,
  [NotificationType.INVITATION_JOINED]: null,
  [NotificationType.USER_ASSIGNED_TO_CHECKLIST_ITEM]: "card",
  [NotificationType.USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES]: "card",
};

export const getNotificationPlace = (type: NotificationType | null | undefined) =>
  type == null ? null : places[type];

const types = Object.values(NotificationType);

export const chatNotificationTypes: readonly NotificationType[] = types.filter(
  (type) => places[type] === "chat" && type !== NotificationType.CONVERSATION_MESSAGE_SENT,
);

/** What counts as an unread message of a space or conversation. */
export const projectCounterNotificationTypes: readonly NotificationType[] = [
  NotificationType.CONVERSATION_MESSAGE_SENT,
  NotificationType.USER_MENTIONED,
  NotificationType.HAIL_MENTIONED,
];

export const actionNotificationTypes: readonly NotificationType[] = types.filter(
  (type) => places[type] !== "chat",
);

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
