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
  /** Id of the workspace. A notification without a workspace is listed in every workspace. */
  organizationId: field(nullable(text), null),
  creationTimestamp: field(number, 0),
  isArchived: field(flag, false),
  /** Null while the notification is unread. */
  readAt: field(nullable(number), null),
  /** Id of the user who caused the notification. */
  actorId: field(nullable(text), null),
  /** Id of the space, conversation or card whose unread count includes the notification. */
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

const ChangedProperty = defineRecord({
  propertyName: field(text),
  old: field(anything),
  new: field(anything),
});

const nullableTextField = field(text, null);

/**
 * Ids and names of the objects that a notification is about. Don't rename the fields: other code
 * combines the type of an object with "Id" or "Value" to read them.
 */
export const NotificationExternalData = defineRecord({
  projectId: nullableTextField,
  projectValue: nullableTextField,
  projectType: field(oneOf(ProjectType), null),
  taskListId: nullableTextField,
  taskListValue: nullableTextField,
  taskId: nullableTextField,
  taskValue: nullableTextField,
  /** The card was created from this chat message. The next field is the message author's id. */
  taskSourceMessageId: nullableTextField,
  taskSourceMessageOwnerId: nullableTextField,
  checklistItemId: nullableTextField,
  checklistItemValue: nullableTextField,
  messageId: nullableTextField,
  messageValue: field(messageText, null),
  /** Id of a conversation, computed from its members and the workspace. */
  conversationId: nullableTextField,
  userId: nullableTextField,
  userValue: nullableTextField,
  fileId: nullableTextField,
  fileValue: nullableTextField,
  changedProps: field(listOf(ChangedProperty.read), null),
});
export type NotificationExternalData = RecordOf<typeof NotificationExternalData>;

/** Maps the ids in a notification to the types of their objects. */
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

/** Whether each notification method is enabled in the current workspace. */
export const NotificationsSettings = defineRecord({
  [NotificationMethod.EMAIL]: field(flag, false),
  [NotificationMethod.MOBILE]: field(flag, false),
  [NotificationMethod.PUSH]: field(flag, false),
  [NotificationMethod.SOUND]: field(flag, false),
});
export type NotificationsSettings = RecordOf<typeof NotificationsSettings>;
