import { getVisible, getActiveMember } from "../access";
import { createLinkId } from "../entities";
import { oneOf, parseFields, text } from "../fields";
import { notFound } from "../Refusal";
import { routes, type Call } from "../routing";

/** Routes that add people, followers, tags, files and reactions to a card, or remove them. */
export const cardRelationRoutes = routes({
  "PUT tasks/{taskId}/people/{userId}": setCardRole,
  "PATCH tasks/{taskId}/people/{userId}": setCardRole,
  "DELETE tasks/{taskId}/people/{userId}": (call) => {
    const { id } = getVisible(call, "task", call.params.taskId);
    call.data.remove("taskPerson", createLinkId(id, call.params.userId));
  },

  "PUT tasks/{taskId}/followers/{userId}": (call) => {
    const { id: taskId, projectId } = getVisible(call, "task", call.params.taskId);
    const { id: userId } = getActiveMember(call, projectId, call.params.userId);
    return call.data.put("taskFollower", { id: createLinkId(taskId, userId), taskId, userId });
  },
  "DELETE tasks/{taskId}/followers/{userId}": (call) => {
    const { id } = getVisible(call, "task", call.params.taskId);
    call.data.remove("taskFollower", createLinkId(id, call.params.userId));
  },

  "PUT tasks/{taskId}/tags/{tagId}": (call) => {
    const { id: taskId, projectId } = getVisible(call, "task", call.params.taskId);
    const { id: tagId, organizationId } = getVisible(call, "tag", call.params.tagId);
    if (getVisible(call, "project", projectId).organizationId !== organizationId) throw notFound();
    return call.data.put("taskTags", { id: createLinkId(taskId, tagId), taskId, tagId });
  },
  "DELETE tasks/{taskId}/tags/{tagId}": (call) => {
    const { id } = getVisible(call, "task", call.params.taskId);
    call.data.remove("taskTags", createLinkId(id, call.params.tagId));
  },

  "PUT tasks/{taskId}/attachments/{fileId}": (call) => {
    const { id: taskId } = getVisible(call, "task", call.params.taskId);
    const { id: fileId } = getVisible(call, "file", call.params.fileId);
    return call.data.put("taskAttachments", { id: createLinkId(taskId, fileId), taskId, fileId });
  },
  "DELETE tasks/{taskId}/attachments/{fileId}": (call) => {
    const { id } = getVisible(call, "task", call.params.taskId);
    call.data.remove("taskAttachments", createLinkId(id, call.params.fileId));
  },

  "PATCH extension/task-voting/reaction": (call) => {
    const { data, person, body } = call;
    const reaction = parseFields(body, { taskId: text, emojiCode: text });
    const { id: taskId } = getVisible(call, "task", reaction.taskId);
    return data.put("extensionDataTaskVotingReaction", {
      ...reaction,
      id: createLinkId(taskId, person.id),
      userId: person.id,
    });
  },
  "DELETE extension/task-voting/reaction": (call) => {
    const { taskId } = parseFields(call.body, { taskId: text });
    call.data.remove("extensionDataTaskVotingReaction", createLinkId(taskId, call.person.id));
  },
});

/** Assigns a user to a card, or changes the user's role there. */
function setCardRole(call: Call<"taskId" | "userId">) {
  const { id: taskId, projectId } = getVisible(call, "task", call.params.taskId);
  const { id: userId } = getActiveMember(call, projectId, call.params.userId);
  const { role } = parseFields(call.body, { role: oneOf("owner", "collaborator", "assignee") });
  return call.data.put("taskPerson", { id: createLinkId(taskId, userId), taskId, userId, role });
}
