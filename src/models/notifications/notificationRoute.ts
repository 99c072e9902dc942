import { Routes } from "@/client/routes";
import { isProjectGroupOrDirectChatByType, ProjectType } from "@/models/spaces/projects/Project";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";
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
  | ({ readonly routeName: typeof Routes.PROJECT; readonly projectId: string } & Chat)
  | ({ readonly routeName: typeof Routes.CONVERSATION; readonly conversationId: string } & Chat);

/** Leads from the board to the chat also where the screen is open already. */
type Chat = { readonly selectedTab?: typeof ProjectTabName.CHAT };

interface NotificationProps {
  readonly notificationType: NotificationType | null | undefined;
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
  const place =
    data.projectType === ProjectType.PROJECT ? spaceRoute(data) : conversationRoute(data);
  return place && { ...place, selectedTab: ProjectTabName.CHAT };
}

const cardRoute = ({ taskId, projectId }: NotificationExternalData) =>
  taskId ? { routeName: Routes.CARD_DETAILS, taskId, projectId } : null;

const spaceRoute = ({ projectId }: NotificationExternalData) =>
  projectId ? { routeName: Routes.PROJECT, projectId } : null;

const conversationRoute = ({ projectType, conversationId }: NotificationExternalData) =>
  isProjectGroupOrDirectChatByType(projectType) && conversationId
    ? { routeName: Routes.CONVERSATION, conversationId }
    : null;
