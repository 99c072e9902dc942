import type { Activity } from "./activities";
import type { App, OAuth1Connection, OAuthClient, UserInApp } from "./apps";
import type {
  ChecklistItem,
  ChecklistItemAssignee,
  Task,
  TaskAttachment,
  TaskFollower,
  TaskList,
  TaskListFollower,
  TaskPerson,
  TaskReaction,
  TaskRecurrenceSettings,
  TaskTag,
} from "./cards";
import type {
  Message,
  MessageAttachment,
  MessageKeyPress,
  MessageReaction,
  MessageRead,
} from "./chat";
import type { File } from "./files";
import type { Integration } from "./integrations";
import type { JobStatus } from "./jobs";
import type {
  ChatNotificationSettings,
  Notification,
  NotificationDisplay,
  NotificationsDeliverySettings,
} from "./notifications";
import type {
  ConversationSettings,
  Project,
  ProjectFollower,
  ProjectPerson,
  UserProjectSettings,
} from "./spaces";
import type { PersonalProjectOrder, ProjectGroup, ProjectInGroup } from "./structure";
import type { ViewSettings } from "./views";
import type {
  ChatWithMeToken,
  ExtensionCustomFieldValue,
  ExtensionInOrganization,
  Organization,
  Tag,
  User,
  UserInOrganization,
  UserStatus,
} from "./workspaces";

export type * from "./activities";
export type * from "./apps";
export type * from "./cards";
export type * from "./chat";
export type * from "./files";
export type * from "./integrations";
export type * from "./jobs";
export type * from "./notifications";
export type * from "./spaces";
export type * from "./structure";
export type * from "./views";
export type * from "./workspaces";

/** Types of all stored entities, by the names that feed messages use for them. */
export interface Entities {
  readonly user: User;
  readonly organization: Organization;
  readonly userInOrganization: UserInOrganization;
  readonly userStatus: UserStatus;
  readonly tag: Tag;
  readonly extensionInOrganization: ExtensionInOrganization;
  readonly extensionCustomFieldValue: ExtensionCustomFieldValue;
  readonly chatWithMeToken: ChatWithMeToken;
  readonly extensionApp: App;
  readonly extensionUserInApp: UserInApp;
  readonly oAuthClient: OAuthClient;
  readonly oAuth1Connection: OAuth1Connection;
  readonly integration: Integration;
  readonly jobStatus: JobStatus;

  readonly project: Project;
  readonly projectPerson: ProjectPerson;
  readonly projectFollower: ProjectFollower;
  readonly conversationSettings: ConversationSettings;
  readonly userProjectSettings: UserProjectSettings;
  readonly personalProjectGroup: ProjectGroup;
  readonly personalProjectOrder: PersonalProjectOrder;
  readonly projectInGroup: ProjectInGroup;

  readonly taskList: TaskList;
  readonly taskListFollower: TaskListFollower;
  readonly task: Task;
  readonly taskPerson: TaskPerson;
  readonly taskFollower: TaskFollower;
  readonly taskTags: TaskTag;
  readonly taskAttachments: TaskAttachment;
  readonly extensionDataTaskVotingReaction: TaskReaction;
  readonly extensionDataTaskRecurrenceSettings: TaskRecurrenceSettings;
  readonly checklistItem: ChecklistItem;
  readonly checklistItemAssignee: ChecklistItemAssignee;

  readonly viewSettings: ViewSettings;

  readonly message: Message;
  readonly messageAttachment: MessageAttachment;
  readonly messageReaction: MessageReaction;
  readonly messageRead: MessageRead;
  readonly messageKeyPress: MessageKeyPress;
  readonly file: File;
  readonly activity: Activity;

  readonly notification: Notification;
  readonly notificationDisplay: NotificationDisplay;
  readonly notificationsDeliverySettings: NotificationsDeliverySettings;
  readonly chatNotificationSettings: ChatNotificationSettings;
}

export type EntityKind = keyof Entities;

/** Creates the id of a link between two entities, such as a card and its follower. */
export const createLinkId = (ownerId: string, otherId: string) => `${ownerId}:${otherId}`;
