// The values are the service's. The client names some that only the web client uses.

/** The extensions, feature packages that a workspace switches on. */
export const ExtensionNamespace = {
  /** Estimates of cards. */
  AGILE: "agile",
  /** Reactions to cards. */
  TASK_VOTING: "task-voting",
  CALENDAR_SYNC: "calendar-sync",
  INTERNAL_CALENDAR: "internal-calendar",
  GOOGLE_DRIVE_PICKER: "google-drive-picker",
  DROPBOX_CHOOSER: "dropbox-chooser",
  TRELLO_DATA_IMPORT: "trello-data-import",
  /** Invitations to a conversation by a link. */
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

/** What can have custom fields. */
export const TargetType = {
  ORGANIZATION: "organization",
  /** A person's membership of a workspace, by its own id. */
  USER_IN_ORGANIZATION: "user-in-organization",
  PROJECT: "project",
  TASK: "task",
  TASK_LIST: "task-list",
} as const;
export type TargetType = (typeof TargetType)[keyof typeof TargetType];

/** The names of custom fields; those that switch an extension on for a space are below. */
export const FieldType = {
  SYNC_TOKEN: "syncToken",
  INVITE_TOKEN: "inviteToken",
  /** Of a workspace: for which of its spaces an extension is on. */
  ENABLED_STATUS: "enabledStatus",
  /** Of a card. */
  ESTIMATED_EFFORT: "estimatedEffort",
  /** Of a membership: who invited the person. */
  INVITER_ID: "inviterId",
} as const;
export type FieldType = (typeof FieldType)[keyof typeof FieldType];

export const EnabledStatus = {
  // The values of a workspace's field.
  ENABLE_FOR_ALL_SPACES: "all-spaces",
  ENABLE_FOR_SPECIFIC_SPACES: "specific-spaces",
  // The names of the fields of a space.
  ESTIMATES_ENABLED: "estimatesEnabled",
  VOTING_ENABLED: "votingEnabled",
  RECURRING_TASKS_ENABLED: "recurringTasksEnabled",
} as const;
export type EnabledStatus = (typeof EnabledStatus)[keyof typeof EnabledStatus];

/** The rows that an extension keeps beside custom fields. */
export const RelationType = {
  REACTION: "reaction",
  SETTINGS: "settings",
  DEPENDENCY: "dependency",
  TOKEN: "token",
} as const;
export type RelationType = (typeof RelationType)[keyof typeof RelationType];

/** Under which names an answer holds such rows. */
export const extensionDataKeys = {
  TASK_VOTING_REACTION: "extension-data.task-voting_reaction",
  TASK_RECURRENCE_SETTINGS: "extension-data.task-recurrence_settings",
  TASK_RECURRENCE_DEPENDENCY: "extension-data.task-recurrence_dependency",
  CHAT_WITH_ME_TOKEN: "extension-data.chat-with-me_token",
} as const;
