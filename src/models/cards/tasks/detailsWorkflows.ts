import { VendaroClient } from "@/client/serviceContainer";
import { checklistsActions } from "@/models/cards/checklists/actions";
import { listsActions } from "@/models/cards/lists/actions";
import { taskRecurrenceActions } from "@/models/cards/recurrence/actions";
import {
  parseTaskRecurrency,
  parseTaskRecurrencyDependency,
  TaskRecurrenceSettings,
} from "@/models/cards/recurrence/TaskRecurrenceSettings";
import { tagsActions } from "@/models/cards/tags/actions";
import { parseTaskTagsDataFromAPI } from "@/models/cards/tags/Tag";
import { filesActions } from "@/models/chat/files/actions";
import { parsePeopleRoles } from "@/models/loading/people";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { getCustomFieldsMap } from "@/models/workspaces/extensions/customFieldIds";
import { TargetType } from "@/models/workspaces/extensions/extensionEnums";
import type { AnyAction } from "@/store/actions";
import { cps, type Workflow } from "@/store/effects";
import { parseEntities, entity, asObject, isObject, listOf, text } from "@/store/records";
import { trackFetch } from "@/store/requests/trackRequest";
import { successResult } from "@/store/results/createActionResult";
import { tasksActions, type TasksAction } from "./actions";
import { getTaskRecordFromRestResponse } from "./Task";

const { restApiClient } = VendaroClient;

/** Fetches all data that the screen of a card shows. */
export function* onFetchTaskDetails({
  payload: { taskId },
}: TasksAction<"onFetchTaskDetails">): Workflow {
  yield* trackFetch(
    "getTaskDetails",
    taskId,
    function* () {
      return createTaskDetailsActions(
        taskId,
        asObject(yield* cps(restApiClient.getTaskDetails, taskId)),
      );
    },
    { data: { taskId }, isVital: true },
  );
}

/**
 * Creates the actions that store a response in all domains that it concerns. An empty field of the
 * response clears the stored data. A missing field leaves the stored data unchanged.
 */
function createTaskDetailsActions(
  taskId: string,
  response: ReturnType<typeof asObject>,
): readonly AnyAction[] {
  const { attachments, checklist, checklistItemsAssignees, tags, customFields, parentList } =
    response;
  const results: AnyAction[] = [];
  if (attachments) results.push(filesActions.onBatchFilesData(attachments));
  if (checklist) results.push(checklistsActions.onBatchChecklistItemsData(checklist, taskId));
  if (checklistItemsAssignees) {
    results.push(checklistsActions.onBatchChecklistItemsAssignees(checklistItemsAssignees));
  }
  if (isObject(tags)) {
    const { tagsData, tagIdsByObjectIds } = parseTaskTagsDataFromAPI({ [taskId]: [], ...tags });
    results.push(tagsActions.onBatchTags(tagsData, tagIdsByObjectIds));
  }
  if (customFields) {
    const values = getCustomFieldsMap(customFields, TargetType.TASK);
    results.push(extensionsActions.onBatchCustomFieldValues(values));
  }
  results.push(...createRecurrenceActions(response.extensionsData));
  if (entity(parentList)) results.push(listsActions.onCreateListData(parentList));
  return [...results, createFetchSuccessAction(taskId, response)];
}

/** Creates the actions that store how the card is repeated. Only the web client keeps this data. */
function createRecurrenceActions(extensionsData: unknown): readonly AnyAction[] {
  const { onSetTaskRecurrenceSuccess, onBatchRecurrenceDedependency } = taskRecurrenceActions;
  const settings = parseTaskRecurrency(extensionsData);
  const links = parseTaskRecurrencyDependency(extensionsData);
  return [
    ...(settings ? [onSetTaskRecurrenceSuccess(TaskRecurrenceSettings.from(settings))] : []),
    ...(links.isEmpty() ? [] : [onBatchRecurrenceDedependency(links)]),
  ];
}

function createFetchSuccessAction(
  taskId: string,
  response: ReturnType<typeof asObject>,
): AnyAction {
  const taskData = entity(response.task) && getTaskRecordFromRestResponse(response.task);
  const { peopleIds, peopleRole } = parsePeopleRoles(response.people);
  return tasksActions.onFetchTaskDetailsSuccess(
    successResult("onFetchTaskDetailsSuccess", {
      taskId,
      taskData,
      taskDescription: taskData?.description,
      projectId: taskData?.projectId,
      taskAttachments: parseEntities(response.attachments).map(({ id }) => id),
      taskFollowerIds: listOf(text)(response.followers) ?? [],
      taskPeopleIds: peopleIds,
      taskPeopleRole: peopleRole,
    }),
  );
}
