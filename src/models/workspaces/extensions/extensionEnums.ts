// The service defines the values in this file. Some of them are used only by the web client.

/** Extensions, which are features that a workspace can enable. */
export const ExtensionNamespace = {
  /** Adds estimates to cards. */
  AGILE: "agile",
  /** Adds reactions to cards. */
  TASK_VOTING: "task-voting",
  CALENDAR_SYNC: "calendar-sync",
  INTERNAL_CALENDAR: "internal-calendar",
  GOOGLE_DRIVE_PICKER: "google-drive-picker",
  DROPBOX_CHOOSER: "dropbox-chooser",
  TRELLO_DATA_IMPORT: "trello-data-import",
  /** Adds invitation links, with which other users can start a chat. */
  CHAT_WITH_ME: "chat-with-me",
  TASK_RECURRENCE: "task-recurrence",
  PORTFOLIO: "portfolio",
  MY_TASKS: "my-tasks",
  TIMELINE: "timeline",
  SPACE_GROUPS: "space-groups",
  SPACE_TASK_LIST: "space-task-list",
  VENDARO_MEETS: "vendaro-meets",
} as const;
export type ExtensionNamespace = (typeof ExtensionNamespace)[keyof typeof ExtensionNamespace];

export const ExtensionType = { INTERNAL: "internal", INTEGRATION: "integration" } as const;
export type ExtensionType = (typeof ExtensionType)[keyof typeof ExtensionType];

/** Types of objects that can have custom fields. */
export const TargetType = {
  ORGANIZATION: "organization",
  /** Membership of a user in a workspace. It has its own id. */
  USER_IN_ORGANIZATION: "user-in-organization",
  PROJECT: "project",
  TASK: "task",
  TASK_LIST: "task-list",
} as const;
export type TargetType = (typeof TargetType)[keyof typeof TargetType];

/** Names of custom fields. `EnabledStatus` contains further names. */
export const FieldType = {
  SYNC_TOKEN: "syncToken",
  INVITE_TOKEN: "inviteToken",
  /** Field of a workspace. Says whether an extension is enabled for all spaces or only for some. */
  ENABLED_STATUS: "enabledStatus",
  /** Field of a card. */
  ESTIMATED_EFFORT: "estimatedEffort",
  /** Field of a membership. Contains the id of the user who sent the invitation. */
  INVITER_ID: "inviterId",
} as const;
export type FieldType = (typeof FieldType)[keyof typeof FieldType];

export const EnabledStatus = {
  // Values of the field `enabledStatus` of a workspace
  ENABLE_FOR_ALL_SPACES: "all-spaces",
  ENABLE_FOR_SPECIFIC_SPACES: "specific-spaces",
  // Names of custom fields of a space. A true value enables the extension there.
  ESTIMATES_ENABLED: "estimatesEnabled",
  VOTING_ENABLED: "votingEnabled",
  RECURRING_TASKS_ENABLED: "recurringTasksEnabled",
} as const;
export type EnabledStatus = (typeof EnabledStatus)[keyof typeof EnabledStatus];

/** Types of records that extensions store in addition to custom fields. */
export const RelationType = {
  REACTION: "reaction",
  SETTINGS: "settings",
  DEPENDENCY: "dependency",
  TOKEN: "token",
} as const;
export type RelationType = (typeof RelationType)[keyof typeof RelationType];

/** Names of the response fields that contain the records of extensions. */
export const extensionDataKeys = {
  TASK_VOTING_REACTION: "extension-data.task-voting_reaction",
  TASK_RECURRENCE_SETTINGS: "extension-data.task-recurrence_settings",
  TASK_RECURRENCE_DEPENDENCY: "extension-data.task-recurrence_dependency",
  CHAT_WITH_ME_TOKEN: "extension-data.chat-with-me_token",
} as const;
