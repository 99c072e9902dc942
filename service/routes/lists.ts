import { randomUUID } from "node:crypto";
import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import { getVisible, getActiveMember } from "../access";
import { updateCard, copyCard, shiftFollowingItems } from "../cards";
import { createLinkId } from "../entities";
import { flag, checkNewId, number, parseFields, parsePartialFields, text } from "../fields";
import { routes } from "../routing";

export const taskListRoutes = routes({
  "PUT lists/{listId}": (call) => {
    const { data, params, body } = call;
    const fields = parseFields(body, { projectId: text, name: text, order: number });
    const { id: projectId } = getVisible(call, "project", fields.projectId);
    const list = { ...fields, id: checkNewId(data, "taskList", params.listId), isArchived: false };
    shiftFollowingItems(data, "taskList", data.filter("taskList", { projectId }), list);
    return data.insert("taskList", list);
  },

  "PATCH lists/{listId}": (call) => {
    const { data, params, body } = call;
    const list = getVisible(call, "taskList", params.listId);
    const fields = parsePartialFields(body, {
      name: text,
      order: number,
      isArchived: flag,
      projectId: text,
    });
    const changed = { ...list, ...fields };
    const { projectId } = changed;
    if (projectId !== list.projectId) {
      getVisible(call, "project", projectId);
      for (const { id } of data.filter("task", { taskListId: list.id })) {
        data.update("task", id, { projectId });
      }
    }
    shiftFollowingItems(data, "taskList", data.filter("taskList", { projectId }), changed);
    return data.update("taskList", list.id, fields);
  },

  "POST lists/{listId}/copy": (call) => {
    const { data, person, params, body } = call;
    const original = getVisible(call, "taskList", params.listId);
    const { projectId } = original;
    const { newListId, name, order } = parseFields(body, {
      name: text,
      order: number,
      newListId: text,
    });
    const copy = {
      ...original,
      id: checkNewId(data, "taskList", newListId),
      name: name || original.name,
      order,
      isArchived: false,
    };
    shiftFollowingItems(data, "taskList", data.filter("taskList", { projectId }), copy);
    data.insert("taskList", copy);
    for (const card of data.filter("task", { taskListId: original.id, isArchived: false })) {
      copyCard(data, card, {
        id: randomUUID(),
        name: card.name,
        order: card.order,
        taskListId: copy.id,
        creatorId: person.id,
      });
    }
    return copy;
  },

  // Moves all cards to the end of another list, and keeps their order.
  "POST lists/{listId}/moveAllTasks": (call) => {
    const { data, params, body } = call;
    const { id: taskListId } = getVisible(call, "taskList", params.listId);
    const { destinationListId } = parseFields(body, { destinationListId: text });
    const list = getVisible(call, "taskList", destinationListId);
    const orders = data.filter("task", { taskListId: list.id }).map(({ order }) => order);
    const last = Math.max(0, ...orders);
    data
      .filter("task", { taskListId })
      .sort((a, b) => a.order - b.order)
      .forEach((card, place) =>
        updateCard(data, card, { order: last + ORDER_INTERVAL * (place + 1) }, list),
      );
  },

  "PUT lists/{listId}/followers/{userId}": (call) => {
    const { id: taskListId, projectId } = getVisible(call, "taskList", call.params.listId);
    const { id: userId } = getActiveMember(call, projectId, call.params.userId);
    const id = createLinkId(taskListId, userId);
    return call.data.put("taskListFollower", { id, taskListId, userId });
  },

  "DELETE lists/{listId}/followers/{userId}": (call) => {
    const { id } = getVisible(call, "taskList", call.params.listId);
    call.data.remove("taskListFollower", createLinkId(id, call.params.userId));
  },
});
