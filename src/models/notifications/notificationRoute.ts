import { Routes } from "@/client/routes";
import { isProjectGroupOrDirectChatByType, ProjectType } from "@/models/spaces/projects/Project";
import type { NotificationExternalData } from "./Notification";
import { NotificationType } from "./notificationEnums";

/** The screen that a notification opens, and what the screen is given. */
export type NotificationRoute =
  | {
      readonly routeName: typeof Routes.CARD_DETAILS;
      readonly taskId: string;
      readonly projectId: string | null;
      readonly openCardComments?: true;
    }
  | { readonly routeName: typeof Routes.PROJECT; readonly projectId: string }
  | { readonly routeName: typeof Routes.CONVERSATION; readonly conversationId: string };

interface NotificationProps {
  readonly notificationType: NotificationType | undefined;
  readonly notificationData: NotificationExternalData;
}

/** Where a notification leads; null for one that names nothing that could be opened. */
export function getNotificationRoute({
  notificationType,
  notificationData,
}: NotificationProps): NotificationRoute | null {
  switch (notificationType) {
    case NotificationType.HAIL_MENTIONED:
    case NotificationType.USER_MENTIONED:
    case NotificationType.CONVERSATION_MESSAGE_SENT:
    case NotificationType.TASK_MESSAGE_SENT:
      return chatRoute(notificationData);
    case NotificationType.TASK_CREATED:
    case NotificationType.TASK_UPDATED:
    case NotificationType.USER_ASSIGNED_TO_TASK:
    case NotificationType.USER_UNASSIGNED_FROM_TASK:
    case NotificationType.FILE_ATTACHED_TO_TASK:
    case NotificationType.DUE_DATE_REMINDER:
    case NotificationType.USER_ASSIGNED_TO_CHECKLIST_ITEM:
    case NotificationType.USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES:
      return cardRoute(notificationData);
    case NotificationType.PROJECT_UPDATED:
    case NotificationType.USER_ADDED_TO_PROJECT:
    case NotificationType.USER_REMOVED_FROM_PROJECT:
    case NotificationType.TASK_LIST_CREATED:
    case NotificationType.TASK_LIST_UPDATED:
      return spaceRoute(notificationData);
    default:
      return null;
  }
}

function chatRoute(data: NotificationExternalData): NotificationRoute | null {
  const card = cardRoute(data);
  if (card) return { ...card, openCardComments: true };
  if (data.projectType === ProjectType.PROJECT) return spaceRoute(data);
  return isProjectGroupOrDirectChatByType(data.projectType) && data.conversationId
    ? { routeName: Routes.CONVERSATION, conversationId: data.conversationId }
    : null;
}

const cardRoute = ({ taskId, projectId }: NotificationExternalData) =>
  taskId ? { routeName: Routes.CARD_DETAILS, taskId, projectId } : null;

const spaceRoute = ({ projectId }: NotificationExternalData) =>
  projectId ? { routeName: Routes.PROJECT, projectId } : null;
