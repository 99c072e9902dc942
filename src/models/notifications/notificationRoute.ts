import { Routes } from "@/client/routes";
import { isProjectGroupOrDirectChatByType, ProjectType } from "@/models/spaces/projects/Project";
import { ProjectTabName } from "@/models/spaces/projects/projectEnums";
import type { NotificationExternalData } from "./Notification";
import { getNotificationTargetScreen, type NotificationType } from "./notificationEnums";

/** The screen that a notification opens, with the screen's parameters. */
export type NotificationRoute =
  | {
      readonly routeName: typeof Routes.CARD_DETAILS;
      readonly taskId: string;
      readonly projectId: string | null;
      readonly openCardComments?: true;
    }
  | ({ readonly routeName: typeof Routes.PROJECT; readonly projectId: string } & ChatTabParams)
  | ({
      readonly routeName: typeof Routes.CONVERSATION;
      readonly conversationId: string;
    } & ChatTabParams);

/** Makes the screen show its chat tab, even if the screen is already open with another tab. */
type ChatTabParams = { readonly selectedTab?: typeof ProjectTabName.CHAT };

interface NotificationProps {
  readonly notificationType: NotificationType | null | undefined;
  readonly notificationData: NotificationExternalData;
}

/** Returns the screen that a notification opens, or null if it opens none. */
export function getNotificationRoute({
  notificationType,
  notificationData,
}: NotificationProps): NotificationRoute | null {
  switch (getNotificationTargetScreen(notificationType)) {
    case "card":
      return getCardRoute(notificationData);
    case "chat":
      return getChatRoute(notificationData);
    case "space":
      return getSpaceRoute(notificationData);
    default:
      return null;
  }
}

function getChatRoute(data: NotificationExternalData): NotificationRoute | null {
  const card = getCardRoute(data);
  if (card) return { ...card, openCardComments: true };
  const route =
    data.projectType === ProjectType.PROJECT ? getSpaceRoute(data) : getConversationRoute(data);
  return route && { ...route, selectedTab: ProjectTabName.CHAT };
}

const getCardRoute = ({ taskId, projectId }: NotificationExternalData) =>
  taskId ? { routeName: Routes.CARD_DETAILS, taskId, projectId } : null;

const getSpaceRoute = ({ projectId }: NotificationExternalData) =>
  projectId ? { routeName: Routes.PROJECT, projectId } : null;

const getConversationRoute = ({ projectType, conversationId }: NotificationExternalData) =>
  isProjectGroupOrDirectChatByType(projectType) && conversationId
    ? { routeName: Routes.CONVERSATION, conversationId }
    : null;
