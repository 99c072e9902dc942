/*
 * Sends edits of recurrence settings to the service. Both workflows hand trackRequest a request
 * name, an id and a generator that sends the data and then returns the success action for the
 * reducer. If sending throws, the generator ends before it creates that action.
 */
import { VendaroClient } from "@/client/serviceContainer";
import { ExtensionNamespace, RelationType } from "@/models/workspaces/extensions/extensionEnums";
import { send } from "@/store/edits/edit";
import { takeEvery, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { trackRequest } from "@/store/requests/trackRequest";
import { selectFromWebState } from "@/store/webState";
import { taskRecurrenceActions as actions, type TaskRecurrenceAction } from "./actions";
import { taskRecurrenceSelectors } from "./webSelectors";
import { TaskRecurrenceSettings } from "./TaskRecurrenceSettings";

const { restApiClient } = VendaroClient;

const namespace = ExtensionNamespace.TASK_RECURRENCE;

/** Changed settings reach the store only after the service has accepted the request. */
export function* taskRecurrenceWorkflows(): Workflow {
  yield* takeEvery(actions.onSetTaskRecurrence, onSetTaskRecurrence);
  yield* takeEvery(actions.onDeleteTaskRecurrenceSettings, onDeleteTaskRecurrenceSettings);
}

function* onSetTaskRecurrence({ payload }: TaskRecurrenceAction<"onSetTaskRecurrence">): Workflow {
  // The service expects these two fields beside `value`, and the remaining ones inside it as JSON.
  // Card "a" with periodType "week" and nextRecurrenceAt 5 gives the value {"periodType":"week"}.
  // flattenRecurrenceSettings reverses this nesting for incoming data.
  const { taskId, nextRecurrenceAt, ...fields } = payload;
  yield* trackRequest(
    "updateExtensionRelation",
    taskId,
    function* () {
      // An existing id addresses the stored settings. A new one must be the same in the request
      // and in the store, or later edits would address other settings.
      const id = fields.id ?? generateUuid("recurrence");
      yield* send(restApiClient.updateExtensionRelation, namespace, RelationType.SETTINGS, {
        id,
        taskId,
        nextRecurrenceAt,
        value: JSON.stringify(fields),
      });
      const settings = TaskRecurrenceSettings.from({ ...payload, id });
      return [actions.onSetTaskRecurrenceSuccess(settings)];
    },
    { data: { ...payload, extensionNamespace: namespace } },
  );
}

function* onDeleteTaskRecurrenceSettings({
  payload: { recurrenceId },
}: TaskRecurrenceAction<"onDeleteTaskRecurrenceSettings">): Workflow {
  const data = { recurrenceId };
  yield* trackRequest(
    "deleteExtensionRelation",
    recurrenceId,
    function* () {
      // Read before the success action, which removes the record from the store. If there is none,
      // the spread below adds nothing and the request still carries the id.
      const settings = yield* selectFromWebState(
        taskRecurrenceSelectors.selectRecurrenceSettings,
        data,
      );
      yield* send(restApiClient.deleteExtensionRelation, namespace, RelationType.SETTINGS, {
        ...settings,
        id: recurrenceId,
      });
      return [actions.onDeleteTaskRecurrenceSettingsSuccess(recurrenceId)];
    },
    { data },
  );
}
