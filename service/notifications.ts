import { randomUUID } from "node:crypto";
import { maySee } from "./access";
import type { Data } from "./Data";
import type { Notification } from "./entities";

/** Kinds of notification, by the numbers that stand for them. */
export const NotificationType = {
  USER_ASSIGNED_TO_TASK: 5,
  TASK_MESSAGE_SENT: 9,
  CONVERSATION_MESSAGE_SENT: 11,
  USER_MENTIONED: 12,
  HAIL_MENTIONED: 13,
} as const;
type NotificationType = (typeof NotificationType)[keyof typeof NotificationType];

export const unreadOf = (data: Data, userId: string) =>
  data.filter("notification", { userId, readAt: null, isArchived: false });

interface Event {
  readonly type: NotificationType;
  readonly to: string;
  readonly by: string;
  /** The id of the card, or of the space or conversation, where it happened. */
  readonly where: string;
  readonly at?: number;
  /** What else the sentence about it names. */
  readonly names?: Notification["data"];
}

/** Tells a person of what somebody did. */
export function notify(data: Data, { type, to, by, where, at = Date.now(), names }: Event) {
  const card = data.get("task", where);
  const project = data.get("project", card?.projectId ?? where);
  // Whoever is put on a card of a private space may not come to see it.
  if (!project || !maySee(data, to, "project", project)) return;
  data.insert("notification", {
    id: randomUUID(),
    userId: to,
    organizationId: project.organizationId,
    notificationType: type,
    createdAt: at,
    actorId: by,
    containerId: where,
    readAt: null,
    isArchived: false,
    data: {
      projectId: project.id,
      projectValue: project.name,
      projectType: project.projectType,
      ...(card && {
        taskId: card.id,
        taskValue: card.name,
        taskListId: card.taskListId,
        taskListValue: data.get("taskList", card.taskListId)?.name ?? "",
      }),
      ...names,
    },
  });
}
