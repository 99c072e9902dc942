import { Map as Table } from "immutable";
import { EntityType } from "@/client/entityEnums";
import { messageText } from "@/models/chat/messages/Message";
import { ProjectType } from "@/models/spaces/projects/Project";
import {
  anything,
  defineRecord,
  field,
  flag,
  isObject,
  listOf,
  nullable,
  number,
  oneOf,
  text,
  type RecordOf,
} from "@/store/records";
import { NotificationMethod, NotificationType } from "./notificationEnums";

export const Notification = defineRecord({
  id: field(text, ""),
  type: field(oneOf(NotificationType)),
  /** The workspace; without one the notification shows in every workspace. */
  organizationId: field(nullable(text), null),
  creationTimestamp: field(number, 0),
  isArchived: field(flag, false),
  /** Null while it is unread. */
  readAt: field(nullable(number), null),
  /** Who caused it. */
  actorId: field(nullable(text), null),
  /** The space, conversation or card under which it counts as unread. */
  containerId: field(nullable(text), null),
});
export type Notification = RecordOf<typeof Notification>;

export const getNotificationRecordFromRestResponse = (notification: unknown): Notification =>
  Notification.from(
    isObject(notification) && {
      ...notification,
      type: notification.notificationType,
      creationTimestamp: notification.createdAt,
    },
  );

const ChangedProp = defineRecord({
  propertyName: field(text),
  old: field(anything),
  new: field(anything),
});

const textOrNull = field(text, null);

/**
 * What a notification is about: the id of everything that it names, and what to call it. The target
 * is looked up by the entity's type followed by "Id" and "Value".
 */
export const NotificationExternalData = defineRecord({
  projectId: textOrNull,
  projectValue: textOrNull,
  projectType: field(oneOf(ProjectType), null),
  taskListId: textOrNull,
  taskListValue: textOrNull,
  taskId: textOrNull,
  taskValue: textOrNull,
  /** The chat message of which the card was made, and who wrote that. */
  taskSourceMessageId: textOrNull,
  taskSourceMessageOwnerId: textOrNull,
  checklistItemId: textOrNull,
  checklistItemValue: textOrNull,
  messageId: textOrNull,
  messageValue: field(messageText, null),
  /** The hash of a conversation. */
  conversationId: textOrNull,
  userId: textOrNull,
  userValue: textOrNull,
  fileId: textOrNull,
  fileValue: textOrNull,
  changedProps: field(listOf(ChangedProp.read), null),
});
export type NotificationExternalData = RecordOf<typeof NotificationExternalData>;

/** What kind of thing each id is that the notification names. */
export const getNotificationEntityTypes = ({
  taskId,
  taskListId,
  projectId,
}: NotificationExternalData): Table<string, EntityType> =>
  Table<string, EntityType>().withMutations((types) => {
    if (taskId) types.set(taskId, EntityType.TASK_DATA);
    if (taskListId) types.set(taskListId, EntityType.TASK_LIST);
    if (projectId) types.set(projectId, EntityType.PROJECT_DATA);
  });

/** How notifications reach the person in the current workspace. */
export const NotificationsSettings = defineRecord({
  [NotificationMethod.EMAIL]: field(flag, false),
  [NotificationMethod.MOBILE]: field(flag, false),
  [NotificationMethod.PUSH]: field(flag, false),
  [NotificationMethod.SOUND]: field(flag, false),
});
export type NotificationsSettings = RecordOf<typeof NotificationsSettings>;
