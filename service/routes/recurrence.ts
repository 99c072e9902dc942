import { getVisible } from "../access";
import { nonEmptyText, checkNewId, parseFields, text } from "../fields";
import { parseJsonObject } from "../readBody";
import { invalid } from "../Refusal";
import { routes } from "../routing";

/** Routes for cards that repeat regularly. This local service only stores their settings. */
export const recurrenceRoutes = routes({
  "PATCH extension/task-recurrence/settings": ({ data, person, body }) => {
    const given = parseFields(body, { id: nonEmptyText, taskId: text, value: text });
    const { id: taskId } = getVisible({ data, person }, "task", given.taskId);
    const kind = "extensionDataTaskRecurrenceSettings";
    const known = data.get(kind, given.id);
    return data.put(kind, {
      id: known
        ? getVisible({ data, person }, kind, given.id).id
        : checkNewId(data, kind, given.id),
      taskId,
      nextRecurrenceAt: body["nextRecurrenceAt"] ?? null,
      value: parseSettings(given.value),
    });
  },
  "DELETE extension/task-recurrence/settings": (call) => {
    const { id } = parseFields(call.body, { id: text });
    const kind = "extensionDataTaskRecurrenceSettings";
    call.data.remove(kind, getVisible(call, kind, id).id);
  },
});

function parseSettings(json: string): object {
  const value = parseJsonObject(json);
  if (!value) throw invalid();
  return value;
}
