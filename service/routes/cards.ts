import { see, seeMember } from "../access";
import { linkId } from "../entities";
import { flag, newId, number, oneOf, orNull, readAll, readFields, text, time } from "../fields";
import { routes, type Call } from "../routing";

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
};

export const cardRoutes = routes({
  "PUT tasks/{taskId}": (call) => {
    const { data, person, params, body } = call;
    const { taskListId } = readAll(body, { taskListId: text });
    const { projectId } = see(call, "taskList", taskListId);
    return data.insert("task", {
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
    return data.update("task", card.id, {
      ...readFields(body, cardFields),
      ...(list && { taskListId: list.id }),
      ...(list && list.projectId !== card.projectId && { projectId: list.projectId }),
    });
  },

  "PUT tasks/{taskId}/people/{userId}": setRole,
  "PATCH tasks/{taskId}/people/{userId}": setRole,
  "DELETE tasks/{taskId}/people/{userId}": (call) => {
    const { id } = see(call, "task", call.params.taskId);
    call.data.remove("taskPerson", linkId(id, call.params.userId));
  },

  "PUT tasks/{taskId}/followers/{userId}": (call) => {
    const { id: taskId, projectId } = see(call, "task", call.params.taskId);
    const { id: userId } = seeMember(call, projectId, call.params.userId);
    return call.data.put("taskFollower", { id: linkId(taskId, userId), taskId, userId });
  },
  "DELETE tasks/{taskId}/followers/{userId}": (call) => {
    const { id } = see(call, "task", call.params.taskId);
    call.data.remove("taskFollower", linkId(id, call.params.userId));
  },

  "PUT tasks/{taskId}/tags/{tagId}": (call) => {
    const { id: taskId } = see(call, "task", call.params.taskId);
    const { id: tagId } = see(call, "tag", call.params.tagId);
    return call.data.put("taskTags", { id: linkId(taskId, tagId), taskId, tagId });
  },
  "DELETE tasks/{taskId}/tags/{tagId}": (call) => {
    const { id } = see(call, "task", call.params.taskId);
    call.data.remove("taskTags", linkId(id, call.params.tagId));
  },

  "PUT tasks/{taskId}/checklist/{itemId}": (call) => {
    const { data, params, body } = call;
    const { id: taskId } = see(call, "task", params.taskId);
    return data.insert("checklistItem", {
      ...readAll(body, { name: text, order: number }),
      id: newId(data, "checklistItem", params.itemId),
      taskId,
      isChecked: false,
    });
  },
  "PATCH tasks/{taskId}/checklist/{itemId}": (call) => {
    const { id } = see(call, "checklistItem", call.params.itemId);
    const fields = readFields(call.body, { name: text, order: number, isChecked: flag });
    return call.data.update("checklistItem", id, fields);
  },
  "DELETE tasks/{taskId}/checklist/{itemId}": (call) => {
    call.data.remove("checklistItem", see(call, "checklistItem", call.params.itemId).id);
  },

  "PATCH extension/task-voting/reaction": (call) => {
    const { data, person, body } = call;
    const reaction = readAll(body, { taskId: text, emojiCode: text });
    const { id: taskId } = see(call, "task", reaction.taskId);
    return data.put("extensionDataTaskVotingReaction", {
      ...reaction,
      id: linkId(taskId, person.id),
      userId: person.id,
    });
  },
  "DELETE extension/task-voting/reaction": (call) => {
    const { taskId } = readAll(call.body, { taskId: text });
    call.data.remove("extensionDataTaskVotingReaction", linkId(taskId, call.person.id));
  },
});

/** Puts a person on a card, or gives them another role there. */
function setRole(call: Call<"taskId" | "userId">) {
  const { id: taskId, projectId } = see(call, "task", call.params.taskId);
  const { id: userId } = seeMember(call, projectId, call.params.userId);
  const { role } = readAll(call.body, { role: oneOf("owner", "collaborator", "assignee") });
  return call.data.put("taskPerson", { id: linkId(taskId, userId), taskId, userId, role });
}
