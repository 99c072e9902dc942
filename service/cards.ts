import { randomUUID } from "node:crypto";
import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import type { Data } from "./Data";
import { linkId, type File, type Task, type TaskList } from "./entities";

interface Ordered {
  readonly id: string;
  readonly order: number;
}

/**
 * Makes room for a new or moved card, list or item among those that it comes to. Phones do the same by
 * themselves, and send the order of that one alone.
 */
export function makeRoom(
  data: Data,
  kind: "task" | "taskList" | "checklistItem",
  neighbours: readonly Ordered[],
  placed: Ordered,
) {
  const inTheWay = neighbours.filter(({ order }) => order === placed.order);
  if (inTheWay.length === 0 || inTheWay.some(({ id }) => id === placed.id)) return;
  for (const { id, order } of neighbours) {
    if (order >= placed.order && id !== placed.id) {
      data.update(kind, id, { order: order + ORDER_INTERVAL });
    }
  }
}

/** Adds a card to its list. */
export function addCard(data: Data, card: Task): Task {
  makeRoom(data, "task", data.filter("task", { taskListId: card.taskListId }), card);
  return data.insert("task", card);
}

/** Changes a card, and moves it if it gets another list. */
export function changeCard(data: Data, card: Task, fields: Partial<Task>, list?: TaskList): Task {
  const taskListId = list?.id ?? card.taskListId;
  const { order } = { ...card, ...fields };
  makeRoom(data, "task", data.filter("task", { taskListId }), { id: card.id, order });
  return data.update("task", card.id, {
    ...(list && { taskListId }),
    ...(list && list.projectId !== card.projectId && { projectId: list.projectId }),
    ...fields,
  });
}

/** The files on a card, but for those that were deleted. */
export const attachmentsOf = (data: Data, taskId: string): readonly File[] =>
  data
    .filter("taskAttachments", { taskId })
    .flatMap(({ fileId }) => data.get("file", fileId) ?? [])
    .filter(({ status }) => status === "exists");

type Copy = Pick<Task, "id" | "name" | "order" | "taskListId" | "creatorId">;

/** Copies a card with all that is on it, but for its chat and what people think of it. */
export function copyCard(data: Data, card: Task, copy: Copy, withAttachments = true): Task {
  const added = addCard(data, { ...card, sourceMessageId: null, isArchived: false, ...copy });
  const taskId = card.id;
  const ofCopy = (id: string) => ({ id: id.replace(taskId, copy.id), taskId: copy.id });

  const kinds = ["taskPerson", "taskFollower", "taskTags"] as const;
  for (const kind of withAttachments ? [...kinds, "taskAttachments" as const] : kinds) {
    for (const link of data.filter(kind, { taskId })) {
      data.insert(kind, { ...link, ...ofCopy(link.id) });
    }
  }
  for (const field of data.filter("extensionCustomFieldValue", { targetId: taskId })) {
    const { id, taskId: targetId } = ofCopy(field.id);
    data.insert("extensionCustomFieldValue", { ...field, id, targetId });
  }
  for (const { id: checklistItemId, ...item } of data.filter("checklistItem", { taskId })) {
    const id = randomUUID();
    data.insert("checklistItem", { ...item, id, taskId: copy.id });
    for (const { userId } of data.filter("checklistItemAssignee", { checklistItemId })) {
      data.insert("checklistItemAssignee", { id: linkId(id, userId), checklistItemId: id, userId });
    }
  }
  return added;
}
