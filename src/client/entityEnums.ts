// Names that the service uses. Requests and feed messages contain the values, not the keys.

export const OperationType = {
  INSERT: "INSERT",
  UPDATE: "UPDATE",
  DELETE: "DELETE",
} as const;
/**
 * The union of the values above, "INSERT" | "UPDATE" | "DELETE". Without "as const" the values
 * would widen to string, and this type would accept any text. The type can share its name with the
 * object because TypeScript keeps types and values apart.
 */
export type OperationType = (typeof OperationType)[keyof typeof OperationType];

/**
 * Here keys and values differ in case, so compare a received status with EntityStatus.DELETED, not
 * with the text "DELETED".
 */
export const EntityStatus = {
  EXISTS: "exists",
  DELETED: "deleted",
  ARCHIVED: "archived",
} as const;
/**
 * Follows the object: a status added there is accepted here without a second edit.
 */
export type EntityStatus = (typeof EntityStatus)[keyof typeof EntityStatus];

/**
 * A value can't be worked out from its key. TASK_SOURCE has a hyphen in "task-source",
 * TASK_ATTACHMENTS_IDS stands for "taskAttachments", and MESSAGE_ATTACHMENTS for the singular
 * "messageAttachment".
 */
export const EntityType = {
  USER_DATA: "user",
  USER_IN_ORGANIZATION: "userInOrganization",
  USER_STATUS_DATA: "userStatus",
  PROJECT_DATA: "project",
  PROJECT_PEOPLE: "projectPeople",
  PROJECT_PERSON: "projectPerson",
  PROJECT_FOLLOWER: "projectFollower",
  GUEST_IN_PROJECT: "guestInProject",
  CONVERSATION_SETTINGS: "conversationSettings",
  ORGANIZATION_DATA: "organization",
  TASK_LIST: "taskList",
  TASK_LIST_FOLLOWER: "taskListFollower",
  TASK_DATA: "task",
  TASK_PERSON: "taskPerson",
  TASK_FOLLOWER: "taskFollower",
  CHECKLIST_ITEM: "checklistItem",
  CHECKLIST_ITEM_ASSIGNEE: "checklistItemAssignee",
  TASK_ATTACHMENTS_IDS: "taskAttachments",
  TASK_SOURCE: "task-source",
  MESSAGE_DATA: "message",
  MESSAGE_READ_DATA: "messageRead",
  MESSAGE_KEYPRESS_DATA: "messageKeyPress",
  MESSAGE_REACTION_DATA: "messageReaction",
  MESSAGE_ATTACHMENTS: "messageAttachment",
  FILE_DATA: "file",
  ACTIVITY_DATA: "activity",
  TAG_DATA: "tag",
  TASK_TAGS: "taskTags",
  TASK_CHANGED_PROPS: "taskChangedProps",
  PROJECT_CHANGED_PROPS: "projectChangedProps",
  CHAT_NOTIFICATION_SETTINGS: "chatNotificationSettings",
  EXTENSION_IN_ORGANIZATION: "extensionInOrganization",
  EXTENSION_CUSTOM_FIELD_VALUE: "extensionCustomFieldValue",
  EXTENSION_DATA_TASK_VOTING_REACTION: "extensionDataTaskVotingReaction",
  EXTENSION_DATA_TASK_RECURRENCE_SETTINGS: "extensionDataTaskRecurrenceSettings",
  EXTENSION_DATA_TASK_RECURRENCE_DEPENDENCY: "extensionDataTaskRecurrenceDependency",
  INTEGRATION: "integration",
  EXTENSION_APP: "extensionApp",
  EXTENSION_USER_IN_APP: "extensionUserInApp",
  JOB_STATUS: "jobStatus",
  APP_VERSION: "appVersion",
  PERSONAL_PROJECT_ORDER: "personalProjectOrder",
  PERSONAL_PROJECT_GROUP: "personalProjectGroup",
  PROJECT_IN_GROUP: "projectInGroup",
} as const;
/**
 * Contains the values, such as "userInOrganization", so a key name like "USER_IN_ORGANIZATION" is
 * a type error.
 */
export type EntityType = (typeof EntityType)[keyof typeof EntityType];

/** Types of feed messages that contain an update. */
export const ActivityType = {
  ENTITY: "entity",
  ENTITY_DIFF: "entityDiff",
  MESSAGE: "message",
  ONLINE_STATUS: "onlineStatus",
  NOTIFICATION: "notification",
  PUSH_NOTIFICATION: "pushNotification",
  CONTROL_COMMAND: "controlCommand",
} as const;
/**
 * Excludes "welcome" and "ping", which belong to ConnectionMessageType.
 */
export type ActivityType = (typeof ActivityType)[keyof typeof ActivityType];
