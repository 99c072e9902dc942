import type { NotificationExternalData } from "@/models/notifications/Notification";
import {
  getNotificationTargetScreen,
  type NotificationType,
} from "@/models/notifications/notificationEnums";
import { ProjectType } from "@/models/spaces/projects/Project";
import {
  makeConversationLink,
  makeProjectChatLink,
  makeProjectSettingsLink,
  makeTaskLink,
} from "./pageLinks";

interface NotificationProps {
  readonly notificationType: NotificationType | null | undefined;
  readonly notificationData: NotificationExternalData;
}

/** Returns the path of the web page that a notification opens, or null if it opens none. */
export function getLinkFromNotification({
  notificationType,
  notificationData: data,
}: NotificationProps): string | null {
  switch (getNotificationTargetScreen(notificationType)) {
    case "card":
      return getTaskLink(data);
    case "chat":
      return data.taskId ? getTaskLink(data) : getChatLink(data);
    case "space":
      return data.projectId ? makeProjectSettingsLink({ projectId: data.projectId }) : null;
    default:
      return null;
  }
}

const getTaskLink = ({ projectId, taskId }: NotificationExternalData) =>
  projectId && taskId ? makeTaskLink({ projectId, taskId }) : null;

function getChatLink({ projectType, projectId, conversationId }: NotificationExternalData) {
  switch (projectType) {
    case ProjectType.GROUP_CHAT:
      return conversationId ? makeConversationLink(conversationId, "chat", "members") : null;
    case ProjectType.DIRECT_CHAT:
      return conversationId ? makeConversationLink(conversationId, "chat", "tasks") : null;
    default:
      return projectId ? makeProjectChatLink({ projectId }) : null;
  }
}
