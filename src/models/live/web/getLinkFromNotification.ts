import type { NotificationExternalData } from "@/models/notifications/Notification";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { ProjectType } from "@/models/spaces/projects/Project";
import {
  makeConversationLink,
  makeProjectChatLink,
  makeProjectSettingsLink,
  makeTaskLink,
} from "./webLinks";

interface NotificationProps {
  readonly notificationType: NotificationType | null | undefined;
  readonly notificationData: NotificationExternalData;
}

/** The path of the web client to which a notification leads; null where it leads nowhere. */
export function getLinkFromNotification({
  notificationType,
  notificationData: data,
}: NotificationProps): string | null {
  switch (notificationType) {
    case NotificationType.HAIL_MENTIONED:
    case NotificationType.USER_MENTIONED:
    case NotificationType.CONVERSATION_MESSAGE_SENT:
    case NotificationType.TASK_MESSAGE_SENT:
      return data.taskId ? taskLink(data) : chatLink(data);
    case NotificationType.USER_ASSIGNED_TO_CHECKLIST_ITEM:
    case NotificationType.USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES:
    case NotificationType.TASK_UPDATED:
    case NotificationType.USER_ASSIGNED_TO_TASK:
    case NotificationType.USER_UNASSIGNED_FROM_TASK:
    case NotificationType.FILE_ATTACHED_TO_TASK:
    case NotificationType.DUE_DATE_REMINDER:
    case NotificationType.TASK_CREATED:
      return taskLink(data);
    case NotificationType.PROJECT_UPDATED:
    case NotificationType.USER_ADDED_TO_PROJECT:
    case NotificationType.USER_REMOVED_FROM_PROJECT:
    case NotificationType.TASK_LIST_CREATED:
    case NotificationType.TASK_LIST_UPDATED:
      return data.projectId ? makeProjectSettingsLink({ projectId: data.projectId }) : null;
    default:
      return null;
  }
}

const taskLink = ({ projectId, taskId }: NotificationExternalData) =>
  projectId && taskId ? makeTaskLink({ projectId, taskId }) : null;

function chatLink({ projectType, projectId, conversationId }: NotificationExternalData) {
  switch (projectType) {
    case ProjectType.GROUP_CHAT:
      return conversationId ? makeConversationLink(conversationId, "chat", "members") : null;
    case ProjectType.DIRECT_CHAT:
      return conversationId ? makeConversationLink(conversationId, "chat", "tasks") : null;
    default:
      return projectId ? makeProjectChatLink({ projectId }) : null;
  }
}
