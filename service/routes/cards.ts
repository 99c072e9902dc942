import { see } from "../access";
import { addCard, attachmentsOf, changeCard, copyCard } from "../cards";
import type { Task } from "../entities";
import { customFieldsOf } from "../extensions";
import { flag, newId, number, oneOf, orNull, readAll, readFields, text, time } from "../fields";
import { forbidden } from "../Refusal";
import { routes } from "../routing";

const cardFields = {
  name: text,
  description: text,
  order: number,
  status: oneOf("complete", "incomplete"),
  progress: number,
  isArchived: flag,
  startDate: orNull(time),
  dueDate: orNull(time),
  sourceMessageId: orNull(text),
} satisfies Record<Exclude<keyof Task, "id" | "creatorId" | "projectId" | "taskListId">, unknown>;

export const cardRoutes = routes({
  "GET _internal/tasks/{taskId}": (call) => {
    const { data, params } = call;
    const task = see(call, "task", params.taskId);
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
      attachments: attachmentsOf(data, taskId),
      checklist: Object.fromEntries(items.map((item) => [item.id, item])),
      checklistItemsAssignees: Object.fromEntries(
        items.map(({ id: checklistItemId }) => [
          checklistItemId,
          data.filter("checklistItemAssignee", { checklistItemId }).map(({ userId }) => userId),
        ]),
      ),
      customFields: customFieldsOf(data, [taskId]),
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
    const { taskListId } = readAll(body, { taskListId: text });
    const { projectId } = see(call, "taskList", taskListId);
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
      ...readFields(body, cardFields),
      id: newId(data, "task", params.taskId),
      creatorId: person.id,
      taskListId,
      projectId,
    });
  },

  "PATCH tasks/{taskId}": (call) => {
    const { data, params, body } = call;
    const card = see(call, "task", params.taskId);
    const { taskListId } = readFields(body, { taskListId: text });
    const list = taskListId === undefined ? undefined : see(call, "taskList", taskListId);
    return changeCard(data, card, readFields(body, cardFields), list);
  },

  "POST tasks/{taskId}/copy": (call) => {
    const { data, person, params, body } = call;
    const card = see(call, "task", params.taskId);
    const { newTaskId, options, ...fields } = readAll(body, {
      name: text,
      order: number,
      newTaskId: text,
      options: (given) => readAll(given, { withAttachments: flag }),
    });
    const id = newId(data, "task", newTaskId);
    const copy = { ...fields, id, taskListId: card.taskListId, creatorId: person.id };
    return copyCard(data, card, copy, options.withAttachments);
  },

  // Visits are not stored, because no response depends on them.
  "PUT tasks/{taskId}/latestVisit/{userId}": (call) => {
    see(call, "task", call.params.taskId);
    if (call.params.userId !== call.person.id) throw forbidden();
  },
});
