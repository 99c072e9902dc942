import { randomUUID } from "node:crypto";
import type { NotificationType } from "@/models/notifications/notificationEnums";
import { maySee } from "./access";
import type { Data } from "./Data";
import type { Message, Notification, Project } from "./entities";
import { hashOf, projectOf } from "./spaces";

export const unreadOf = (data: Data, userId: string) =>
  data.filter("notification", { userId, readAt: null, isArchived: false });

/** The same, as clients read it. */
export const listUnread = (data: Data, userId: string) =>
  unreadOf(data, userId).map(({ id: notificationId, ...notification }) => ({
    notificationId,
    ...notification,
  }));

export interface Notice {
  readonly type: NotificationType;
  /** Whom it concerns: of these, all who may see where it happened, but for who did it. */
  readonly to: readonly string[];
  /** Who did it; nobody if the service speaks for itself. */
  readonly by?: string | null;
  /** The id of the card, or else of the space, conversation or workspace, where it happened. */
  readonly where: string;
  /** What else the sentence about it names. */
  readonly names?: Notification["data"] | undefined;
  readonly at?: number;
}

/** Tells people of what somebody did. */
export function notify(data: Data, { type, to, by = null, where, names, at = Date.now() }: Notice) {
  const project = projectOf(data, where);
  for (const userId of new Set(to)) {
    if (userId === by || (project && !maySee(data, userId, "project", project))) continue;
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
        ...(project && namesOfSpace(data, project)),
        ...namesOfCard(data, where),
        ...names,
      },
    });
  }
}

/** Takes back what tells of a message, which is gone. */
export function withdraw(data: Data, { id: messageId, containerId }: Message) {
  for (const notification of data.filter("notification", { containerId, isArchived: false })) {
    if (notification.data["messageId"] === messageId) {
      data.update("notification", notification.id, { isArchived: true });
    }
  }
}

const namesOfSpace = (data: Data, project: Project) => ({
  projectId: project.id,
  projectValue: project.name,
  projectType: project.projectType,
  ...(project.projectType !== "project" && { conversationId: hashOf(data, project) }),
});

function namesOfCard(data: Data, id: string) {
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
