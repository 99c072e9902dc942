import { Routes } from "@/client/routes";
import { isProjectGroupOrDirectChatByType, ProjectType } from "@/models/spaces/projects/Project";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";
import type { NotificationExternalData } from "./Notification";
import { getNotificationPlace, type NotificationType } from "./notificationEnums";

/** The screen that a notification opens, with the screen's parameters. */
export type NotificationRoute =
  | {
      readonly routeName: typeof Routes.CARD_DETAILS;
      readonly taskId: string;
      readonly projectId: string | null;
      readonly openCardComments?: true;
    }
  | ({ readonly routeName: typeof Routes.PROJECT; readonly projectId: string } & Chat)
  | ({ readonly routeName: typeof Routes.CONVERSATION; readonly conversationId: string } & Chat);

/** Selects the chat tab, even if the screen is already open with another tab. */
type Chat = { readonly selectedTab?: typeof ProjectTabName.CHAT };

interface NotificationProps {
  readonly notificationType: NotificationType | null | undefined;
  readonly notificationData: NotificationExternalData;
}

/** Returns the screen that a notification opens, or null if it opens none. */
export function getNotificationRoute({
  notificationType,
  notificationData,
}: NotificationProps): NotificationRoute | null {
  switch (getNotificationPlace(notificationType)) {
    case "card":
      return cardRoute(notificationData);
    case "chat":
      return chatRoute(notificationData);
    case "space":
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
