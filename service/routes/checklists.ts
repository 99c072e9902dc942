import { see, seeMember } from "../access";
import { makeRoom } from "../cards";
import { linkId } from "../entities";
import { flag, newId, number, readAll, readFields, text } from "../fields";
import { notFound } from "../Refusal";
import { routes, type Call } from "../routing";

export const checklistRoutes = routes({
  "PUT tasks/{taskId}/checklist/{itemId}": (call) => {
    const { data, params, body } = call;
    const { id: taskId } = see(call, "task", params.taskId);
    const item = {
      ...readAll(body, { name: text, order: number }),
      id: newId(data, "checklistItem", params.itemId),
      taskId,
      isChecked: false,
    };
    makeRoom(data, "checklistItem", data.filter("checklistItem", { taskId }), item);
    return data.insert("checklistItem", item);
  },

  "PATCH tasks/{taskId}/checklist/{itemId}": (call) => {
    const { data, body } = call;
    const item = seeItem(call);
    const fields = readFields(body, { name: text, order: number, isChecked: flag });
    const items = data.filter("checklistItem", { taskId: item.taskId });
    makeRoom(data, "checklistItem", items, { ...item, ...fields });
    return data.update("checklistItem", item.id, fields);
  },

  "DELETE tasks/{taskId}/checklist/{itemId}": (call) => {
    const { id: checklistItemId } = seeItem(call);
    for (const { id } of call.data.filter("checklistItemAssignee", { checklistItemId })) {
      call.data.remove("checklistItemAssignee", id);
    }
    call.data.remove("checklistItem", checklistItemId);
  },

  "PUT checklists/{itemId}/people/{userId}": (call) => {
    const { id: checklistItemId, taskId } = see(call, "checklistItem", call.params.itemId);
    const { projectId } = see(call, "task", taskId);
    const { id: userId } = seeMember(call, projectId, call.params.userId);
    const id = linkId(checklistItemId, userId);
    return call.data.put("checklistItemAssignee", { id, checklistItemId, userId });
  },
  "DELETE checklists/{itemId}/people/{userId}": (call) => {
    const { id } = see(call, "checklistItem", call.params.itemId);
    call.data.remove("checklistItemAssignee", linkId(id, call.params.userId));
  },
});

function seeItem(call: Call<"taskId" | "itemId">) {
  const item = see(call, "checklistItem", call.params.itemId);
  if (item.taskId !== call.params.taskId) throw notFound();
  return item;
}
