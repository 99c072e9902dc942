import { randomUUID } from "node:crypto";
import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import type { Data } from "./Data";
import { createLinkId, type File, type Task, type TaskList } from "./entities";

interface OrderedItem {
  readonly id: string;
  readonly order: number;
}

/**
 * Makes room for a new or moved item: if its `order` is taken, the items from there on get a higher
 * one. The app does the same in its store and sends only the new or moved item's `order`.
 */
export function shiftFollowingItems(
  data: Data,
  kind: "task" | "taskList" | "checklistItem",
  neighbours: readonly OrderedItem[],
  placed: OrderedItem,
) {
  const inTheWay = neighbours.filter(({ order }) => order === placed.order);
  if (inTheWay.length === 0 || inTheWay.some(({ id }) => id === placed.id)) return;
  for (const { id, order } of neighbours) {
    if (order >= placed.order && id !== placed.id) {
      data.update(kind, id, { order: order + ORDER_INTERVAL });
    }
  }
}

export function addCard(data: Data, card: Task): Task {
  shiftFollowingItems(data, "task", data.filter("task", { taskListId: card.taskListId }), card);
  return data.insert("task", card);
}

/** Updates a card. If `list` is given, also moves the card to this list. */
export function updateCard(data: Data, card: Task, fields: Partial<Task>, list?: TaskList): Task {
  const taskListId = list?.id ?? card.taskListId;
  const { order } = { ...card, ...fields };
  shiftFollowingItems(data, "task", data.filter("task", { taskListId }), { id: card.id, order });
  return data.update("task", card.id, {
    ...(list && { taskListId }),
    ...(list && list.projectId !== card.projectId && { projectId: list.projectId }),
    ...fields,
  });
}

/** Returns the files attached to a card, except deleted files. */
export const getAttachedFiles = (data: Data, taskId: string): readonly File[] =>
  data
    .filter("taskAttachments", { taskId })
    .flatMap(({ fileId }) => data.get("file", fileId) ?? [])
    .filter(({ status }) => status === "exists");

type CardCopyFields = Pick<Task, "id" | "name" | "order" | "taskListId" | "creatorId">;

/** Copies a card with its people, tags, fields and checklist, but not its chat and reactions. */
export function copyCard(
  data: Data,
  card: Task,
  copy: CardCopyFields,
  withAttachments = true,
): Task {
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
      data.insert("checklistItemAssignee", {
        id: createLinkId(id, userId),
        checklistItemId: id,
        userId,
      });
    }
  }
  return added;
}
