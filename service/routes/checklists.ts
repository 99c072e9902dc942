import { getVisible, getActiveMember } from "../access";
import { shiftFollowingItems } from "../cards";
import { createLinkId } from "../entities";
import { flag, checkNewId, number, parseFields, parsePartialFields, text } from "../fields";
import { notFound } from "../Refusal";
import { routes, type Call } from "../routing";

export const checklistRoutes = routes({
  "PUT tasks/{taskId}/checklist/{itemId}": (call) => {
    const { data, params, body } = call;
    const { id: taskId } = getVisible(call, "task", params.taskId);
    const item = {
      ...parseFields(body, { name: text, order: number }),
      id: checkNewId(data, "checklistItem", params.itemId),
      taskId,
      isChecked: false,
    };
    shiftFollowingItems(data, "checklistItem", data.filter("checklistItem", { taskId }), item);
    return data.insert("checklistItem", item);
  },

  "PATCH tasks/{taskId}/checklist/{itemId}": (call) => {
    const { data, body } = call;
    const item = getChecklistItem(call);
    const fields = parsePartialFields(body, { name: text, order: number, isChecked: flag });
    const items = data.filter("checklistItem", { taskId: item.taskId });
    shiftFollowingItems(data, "checklistItem", items, { ...item, ...fields });
    return data.update("checklistItem", item.id, fields);
  },

  "DELETE tasks/{taskId}/checklist/{itemId}": (call) => {
    const { id: checklistItemId } = getChecklistItem(call);
    for (const { id } of call.data.filter("checklistItemAssignee", { checklistItemId })) {
      call.data.remove("checklistItemAssignee", id);
    }
    call.data.remove("checklistItem", checklistItemId);
  },

  "PUT checklists/{itemId}/people/{userId}": (call) => {
    const { id: checklistItemId, taskId } = getVisible(call, "checklistItem", call.params.itemId);
    const { projectId } = getVisible(call, "task", taskId);
    const { id: userId } = getActiveMember(call, projectId, call.params.userId);
    const id = createLinkId(checklistItemId, userId);
    return call.data.put("checklistItemAssignee", { id, checklistItemId, userId });
  },
  "DELETE checklists/{itemId}/people/{userId}": (call) => {
    const { id } = getVisible(call, "checklistItem", call.params.itemId);
    call.data.remove("checklistItemAssignee", createLinkId(id, call.params.userId));
  },
});

function getChecklistItem(call: Call<"taskId" | "itemId">) {
  const item = getVisible(call, "checklistItem", call.params.itemId);
  if (item.taskId !== call.params.taskId) throw notFound();
  return item;
}
