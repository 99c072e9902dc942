import { getVisible } from "../access";
import { addCard, getAttachedFiles, updateCard, copyCard } from "../cards";
import type { Task } from "../entities";
import { getCustomFields } from "../extensions";
import {
  flag,
  checkNewId,
  number,
  oneOf,
  nullable,
  parseFields,
  parsePartialFields,
  text,
  time,
} from "../fields";
import { forbidden } from "../Refusal";
import { routes } from "../routing";

const cardFieldParsers = {
  name: text,
  description: text,
  order: number,
  status: oneOf("complete", "incomplete"),
  progress: number,
  isArchived: flag,
  startDate: nullable(time),
  dueDate: nullable(time),
  sourceMessageId: nullable(text),
} satisfies Record<Exclude<keyof Task, "id" | "creatorId" | "projectId" | "taskListId">, unknown>;

export const cardRoutes = routes({
  "GET _internal/tasks/{taskId}": (call) => {
    const { data, params } = call;
    const task = getVisible(call, "task", params.taskId);
    const { id: taskId } = task;
    const items = data.filter("checklistItem", { taskId });
    return {
      task,
      parentList: data.get("taskList", task.taskListId),
      people: data.filter("taskPerson", { taskId }),
      followers: data.filter("taskFollower", { taskId }).map(({ userId }) => userId),
      tags: {
        [taskId]: data.filter("taskTags", { taskId }).map(({ tagId }) => data.get("tag", tagId)),
      },
      attachments: getAttachedFiles(data, taskId),
      checklist: Object.fromEntries(items.map((item) => [item.id, item])),
      checklistItemsAssignees: Object.fromEntries(
        items.map(({ id: checklistItemId }) => [
          checklistItemId,
          data.filter("checklistItemAssignee", { checklistItemId }).map(({ userId }) => userId),
        ]),
      ),
      customFields: getCustomFields(data, [taskId]),
      extensionsData: {
        "extension-data.task-recurrence_settings": data.filter(
          "extensionDataTaskRecurrenceSettings",
          { taskId },
        ),
      },
    };
  },

  "PUT tasks/{taskId}": (call) => {
    const { data, person, params, body } = call;
    const { taskListId } = parseFields(body, { taskListId: text });
    const { projectId } = getVisible(call, "taskList", taskListId);
    return addCard(data, {
      name: "",
      description: "",
      order: 0,
      status: "incomplete",
      progress: 0,
      isArchived: false,
      startDate: null,
      dueDate: null,
      sourceMessageId: null,
      ...parsePartialFields(body, cardFieldParsers),
      id: checkNewId(data, "task", params.taskId),
      creatorId: person.id,
      taskListId,
      projectId,
    });
  },

  "PATCH tasks/{taskId}": (call) => {
    const { data, params, body } = call;
    const card = getVisible(call, "task", params.taskId);
    const { taskListId } = parsePartialFields(body, { taskListId: text });
    const list = taskListId === undefined ? undefined : getVisible(call, "taskList", taskListId);
    return updateCard(data, card, parsePartialFields(body, cardFieldParsers), list);
  },

  "POST tasks/{taskId}/copy": (call) => {
    const { data, person, params, body } = call;
    const card = getVisible(call, "task", params.taskId);
    const { newTaskId, options, ...fields } = parseFields(body, {
      name: text,
      order: number,
      newTaskId: text,
      options: (given) => parseFields(given, { withAttachments: flag }),
    });
    const id = checkNewId(data, "task", newTaskId);
    const copy = { ...fields, id, taskListId: card.taskListId, creatorId: person.id };
    return copyCard(data, card, copy, options.withAttachments);
  },

  // Visits are not stored, because no response depends on them.
  "PUT tasks/{taskId}/latestVisit/{userId}": (call) => {
    getVisible(call, "task", call.params.taskId);
    if (call.params.userId !== call.person.id) throw forbidden();
  },
});
