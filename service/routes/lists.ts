import { see, seeMember } from "../access";
import { linkId } from "../entities";
import { flag, newId, number, readAll, readFields, text } from "../fields";
import { routes } from "../routing";

export const listRoutes = routes({
  "PUT lists/{listId}": (call) => {
    const { data, params, body } = call;
    const list = readAll(body, { projectId: text, name: text, order: number });
    see(call, "project", list.projectId);
    return data.insert("taskList", {
      isArchived: false,
      ...list,
      id: newId(data, "taskList", params.listId),
    });
  },

  "PATCH lists/{listId}": (call) => {
    const { data, params, body } = call;
    const list = see(call, "taskList", params.listId);
    const fields = readFields(body, {
      name: text,
      order: number,
      isArchived: flag,
      projectId: text,
    });
    const { projectId = list.projectId } = fields;
    if (projectId !== list.projectId) {
      see(call, "project", projectId);
      for (const { id } of data.filter("task", { taskListId: list.id })) {
        data.update("task", id, { projectId });
      }
    }
    return data.update("taskList", list.id, fields);
  },

  "PUT lists/{listId}/followers/{userId}": (call) => {
    const { id: taskListId, projectId } = see(call, "taskList", call.params.listId);
    const { id: userId } = seeMember(call, projectId, call.params.userId);
    const id = linkId(taskListId, userId);
    return call.data.put("taskListFollower", { id, taskListId, userId });
  },

  "DELETE lists/{listId}/followers/{userId}": (call) => {
    const { id } = see(call, "taskList", call.params.listId);
    call.data.remove("taskListFollower", linkId(id, call.params.userId));
  },
});
