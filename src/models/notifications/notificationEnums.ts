/** Event that caused a notification. The service sends the number. */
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
  /** A message in the chat of a card. */
  TASK_MESSAGE_SENT: 9,
  FILE_ATTACHED_TO_TASK: 10,
  /** A message in the chat of a space or conversation. */
  CONVERSATION_MESSAGE_SENT: 11,
  USER_MENTIONED: 12,
  /** A mention of a whole group to which the user belongs. */
  HAIL_MENTIONED: 13,
  DUE_DATE_REMINDER: 14,
  /** A message from the service to all users. */
  GLOBAL: 15,
  /** Another user has joined the workspace through the user's invitation link. */
  INVITATION_JOINED: 16,
  USER_ASSIGNED_TO_CHECKLIST_ITEM: 17,
  USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES: 18,
} as const;
export type NotificationType = (typeof NotificationType)[keyof typeof NotificationType];

/** Type of the screen that opens for each type of notification. */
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

export const getNotificationTargetScreen = (type: NotificationType | null | undefined) =>
  type == null ? null : places[type];

const allTypes = Object.values(NotificationType);

export const chatNotificationTypes: readonly NotificationType[] = allTypes.filter(
  (type) => places[type] === "chat" && type !== NotificationType.CONVERSATION_MESSAGE_SENT,
);

/** Types that count as unread messages of a space or conversation. */
export const projectCounterNotificationTypes: readonly NotificationType[] = [
  NotificationType.CONVERSATION_MESSAGE_SENT,
  NotificationType.USER_MENTIONED,
  NotificationType.HAIL_MENTIONED,
];

export const actionNotificationTypes: readonly NotificationType[] = allTypes.filter(
  (type) => places[type] !== "chat",
);

/**
 * Types that a notification center lists. Messages in spaces and conversations are listed only if
 * they mention the user.
 */
export const allNotificationTypes: readonly NotificationType[] = [
  ...chatNotificationTypes,
  ...actionNotificationTypes,
];

/** Which events in a space or conversation cause notifications. */
export const ChatNotificationSettingsType = {
  ALL: "all",
  /** The default, until the user chooses another setting. */
  ONLY_MENTIONS: "onlyMentions",
  NOTHING: "nothing",
} as const;
export type ChatNotificationSettingsType =
  (typeof ChatNotificationSettingsType)[keyof typeof ChatNotificationSettingsType];

/** Type of device that is registered for push messages. */
export const DeviceType = {
  BROWSER: "browser",
  DESKTOP_APP: "desktopApp",
  MOBILE: "mobile",
  ANDROID: "android",
  IOS: "ios",
} as const;
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType];

/** Ways in which a user can get notifications. Each has its own setting in a workspace. */
export const NotificationMethod = {
  EMAIL: "emailNotifications",
  PUSH: "pushNotifications",
  MOBILE: "mobileNotifications",
  SOUND: "soundNotifications",
} as const;
export type NotificationMethod = (typeof NotificationMethod)[keyof typeof NotificationMethod];

/** Names of the notification settings in usage events. */
export const notificationMethodTrackingNames: Readonly<Record<NotificationMethod, string>> = {
  emailNotifications: "notification",
  mobileNotifications: "notification",
  soundNotifications: "notification",
  pushNotifications: "push-notification",
};

/** This app has only the center `ALL`. The web client has one for chats and one for the rest. */
export const NotificationCenterType = {
  CHAT: "CHAT",
  ACTION_BASED: "ACTION_BASED",
  ALL: "ALL",
} as const;
export type NotificationCenterType =
  (typeof NotificationCenterType)[keyof typeof NotificationCenterType];
