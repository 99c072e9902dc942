import { EntityType } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { all, cps, select, type Workflow } from "@/store/effects";
import { fieldsOf } from "@/store/records";
import { getRequestTypeWithParams, type RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { viewDataActions, type ViewQuery } from "./actions";
import {
  idsByObject,
  normalizeChecklistsItemsBasicDataFromAPI,
  normalizeListsDataFromAPI,
  normalizeTasksDataFromAPI,
} from "./parseViewData";
import { readObjectPeople } from "./people";
import { projectViewRequestSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

/** Whether the space's whole board, and this part of it, are each worth fetching. */
function* selectIsRepeatable(
  projectId: string | null,
  requestType: RequestType,
  objectId: string,
): Workflow<readonly [board: boolean, part: boolean]> {
  const board = yield* select(projectViewRequestSelectors.selectProjectViewRequestIsRepeatable, {
    projectId,
  });
  const part = yield* select(requestSelectors.selectIsEntityContainedRequestRepeatable, {
    objectId,
    requestType,
    containerId: projectId,
    containerType: EntityType.PROJECT_DATA,
  });
  return [board, part];
}

/** Lists that came with the board are not fetched again. */
export function* onFetchProjectListsData({ projectId }: { projectId: string }): Workflow {
  const [board, part] = yield* selectIsRepeatable(projectId, "getProjectLists", projectId);
  if (!board || !part) return;
  yield* trackFetch(
    "getProjectLists",
    projectId,
    function* () {
      const answer = yield* cps(restApiClient.getProjectLists, projectId);
      const { lists, listsFollowers } = fieldsOf(answer);
      return [
        viewDataActions.onFetchProjectListsDataSuccess(projectId, {
          ...normalizeListsDataFromAPI(lists),
          listFollowers: idsByObject(listsFollowers),
        }),
      ];
    },
    { isVital: true },
  );
}

/**
 * Cards are fetched when either is worth it: those of a board may be the archived ones alone. After a
 * failure, this does not try again by itself, as the lists of the space may wait for its end.
 */
export function* onFetchProjectTasksData({
  projectId,
  queryParams,
}: {
  projectId: string;
  queryParams: ViewQuery;
}): Workflow {
  const requestType = getRequestTypeWithParams("getProjectTasks", queryParams);
  const [board, part] = yield* selectIsRepeatable(projectId, requestType, projectId);
  if (!board && !part) return;
  yield* trackFetch(requestType, projectId, function* () {
    const answer = yield* cps(restApiClient.getProjectTasks, projectId, queryParams);
    const { tasks, taskFollowerIds, taskTags, taskPeople, taskChecklist } = fieldsOf(answer);
    const tasksData = normalizeTasksDataFromAPI(tasks);
    const taskIds = [...tasksData.tasksData.keys()];
    // Without a word on people, those that are known stay.
    const people = readObjectPeople(taskPeople ?? {}, taskPeople ? taskIds : []);
    return [
      viewDataActions.onFetchProjectTasksDataSuccess(projectId, {
        ...tasksData,
        ...normalizeChecklistsItemsBasicDataFromAPI(taskChecklist ?? []),
        taskFollowerIds: idsByObject(taskFollowerIds),
        taskTagIds: idsByObject(taskTags) ?? null,
        taskPeopleIds: people.peopleIds,
        taskPeopleRole: people.peopleRole,
      }),
    ];
  });
}

/** Ends in success also when one of the two was not needed, or failed: each tells of itself. */
export function* onFetchProjectListsAndTasksData({ projectId }: { projectId: string }): Workflow {
  yield* trackRequest(
    "getProjectListsAndTasks",
    projectId,
    () =>
      all([
        onFetchProjectListsData({ projectId }),
        onFetchProjectTasksData({ projectId, queryParams: { fetchArchived: false } }),
      ]),
    { isFailureSilent: true },
  );
}

export function* onFetchListTasksData({ listId }: { listId: string }): Workflow {
  const projectId = yield* select(listsSelectors.selectProjectIdByListId, { listId });
  const [board, part] = yield* selectIsRepeatable(projectId, "getListTasks", listId);
  if (!board || !part) return;
  yield* trackFetch("getListTasks", listId, function* () {
    const answer = yield* cps(restApiClient.getListTasks, listId);
    return [viewDataActions.onFetchListTasksDataSuccess(normalizeTasksDataFromAPI(answer))];
  });
}
