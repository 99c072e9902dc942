import { see } from "../access";
import { filledText, newId, readAll, text } from "../fields";
import { readObject } from "../readBody";
import { invalid } from "../Refusal";
import { routes } from "../routing";

/** Routes for cards that repeat regularly. This local service only stores their settings. */
export const recurrenceRoutes = routes({
  "PATCH extension/task-recurrence/settings": ({ data, person, body }) => {
    const given = readAll(body, { id: filledText, taskId: text, value: text });
    const { id: taskId } = see({ data, person }, "task", given.taskId);
    const kind = "extensionDataTaskRecurrenceSettings";
    const known = data.get(kind, given.id);
    return data.put(kind, {
      id: known ? see({ data, person }, kind, given.id).id : newId(data, kind, given.id),
      taskId,
      nextRecurrenceAt: body["nextRecurrenceAt"] ?? null,
      value: readValue(given.value),
    });
  },
  "DELETE extension/task-recurrence/settings": (call) => {
    const { id } = readAll(call.body, { id: text });
    const kind = "extensionDataTaskRecurrenceSettings";
    call.data.remove(kind, see(call, kind, id).id);
  },
});

function readValue(json: string): object {
  const value = readObject(json);
  if (!value) throw invalid();
  return value;
}
