import { randomUUID } from "node:crypto";
import type { NotificationType } from "@/models/notifications/notificationEnums";
import { canUserSee } from "./access";
import type { Data } from "./Data";
import type { Message, Notification, Project } from "./entities";
import { getConversationId, findProject } from "./spaces";

export const getUnreadNotifications = (data: Data, userId: string) =>
  data.filter("notification", { userId, readAt: null, isArchived: false });

/** Returns a user's unread notifications, in the format that the app expects. */
export const formatUnreadNotifications = (data: Data, userId: string) =>
  getUnreadNotifications(data, userId).map(({ id: notificationId, ...notification }) => ({
    notificationId,
    ...notification,
  }));

export interface NewNotification {
  readonly type: NotificationType;
  /** Ids of the users to notify. Omits the user `by`, and users who may not see the space. */
  readonly to: readonly string[];
  /** Id of the user who made the change. Null for reminders from the service itself. */
  readonly by?: string | null;
  /** Id of the card, space, conversation or workspace that the notification is about. */
  readonly where: string;
  /** Additional ids and names for the notification's text. */
  readonly names?: Notification["data"] | undefined;
  readonly at?: number;
}

/** Notifies each user in `to`, except the author and users who may not see the space. */
export function createNotifications(
  data: Data,
  { type, to, by = null, where, names, at = Date.now() }: NewNotification,
) {
  const project = findProject(data, where);
  for (const userId of new Set(to)) {
    if (userId === by || (project && !canUserSee(data, userId, "project", project))) continue;
    data.insert("notification", {
      id: randomUUID(),
      userId,
      organizationId: project?.organizationId ?? where,
      notificationType: type,
      createdAt: at,
      actorId: by,
      containerId: project ? where : null,
      readAt: null,
      isArchived: false,
      data: {
        ...(project && getSpaceNotificationData(data, project)),
        ...getCardNotificationData(data, where),
        ...names,
      },
    });
  }
}

/** Archives the notifications about a deleted message. */
export function archiveMessageNotifications(data: Data, { id: messageId, containerId }: Message) {
  for (const notification of data.filter("notification", { containerId, isArchived: false })) {
    if (notification.data["messageId"] === messageId) {
      data.update("notification", notification.id, { isArchived: true });
    }
  }
}

const getSpaceNotificationData = (data: Data, project: Project) => ({
  projectId: project.id,
  projectValue: project.name,
  projectType: project.projectType,
  ...(project.projectType !== "project" && { conversationId: getConversationId(data, project) }),
});

function getCardNotificationData(data: Data, id: string) {
  const card = data.get("task", id);
  return (
    card && {
      taskId: id,
      taskValue: card.name,
      taskListId: card.taskListId,
      taskListValue: data.get("taskList", card.taskListId)?.name ?? "",
    }
  );
}
