import { EntityType } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { all, cps, select, type Workflow } from "@/store/effects";
import { asObject } from "@/store/records";
import { getRequestTypeWithParams, type RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { viewDataActions, type ViewQuery } from "./actions";
import {
  parseIdsByObject,
  normalizeChecklistsItemsBasicDataFromAPI,
  normalizeListsDataFromAPI,
  normalizeTasksDataFromAPI,
} from "./parseViewData";
import { parseObjectPeopleAsMaps } from "./people";
import { projectViewRequestSelectors } from "./selectors";

const { restApiClient } = VendaroClient;

/** Returns two flags: whether to fetch the whole board, and whether to fetch the requested part. */
function* checkNeedsFetch(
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

/** Fetches the lists of a space, unless they were loaded together with its board. */
export function* onFetchProjectListsData({ projectId }: { projectId: string }): Workflow {
  const [board, part] = yield* checkNeedsFetch(projectId, "getProjectLists", projectId);
  if (!board || !part) return;
  yield* trackFetch(
    "getProjectLists",
    projectId,
    function* () {
      const response = yield* cps(restApiClient.getProjectLists, projectId);
      const { lists, listsFollowers } = asObject(response);
      return [
        viewDataActions.onFetchProjectListsDataSuccess(projectId, {
          ...normalizeListsDataFromAPI(lists),
          listFollowers: parseIdsByObject(listsFollowers),
        }),
      ];
    },
    { isVital: true },
  );
}

/**
 * Fetches the cards of a space even if its board is loaded, because that response may contain only
 * the archived cards. Failed fetches aren't retried, as `onFetchProjectListsAndTasksData` waits for
 * them.
 */
export function* onFetchProjectTasksData({
  projectId,
  queryParams,
}: {
  projectId: string;
  queryParams: ViewQuery;
}): Workflow {
  const requestType = getRequestTypeWithParams("getProjectTasks", queryParams);
  const [board, part] = yield* checkNeedsFetch(projectId, requestType, projectId);
  if (!board && !part) return;
  yield* trackFetch(requestType, projectId, function* () {
    const response = yield* cps(restApiClient.getProjectTasks, projectId, queryParams);
    const { tasks, taskFollowerIds, taskTags, taskPeople, taskChecklist } = asObject(response);
    const tasksData = normalizeTasksDataFromAPI(tasks);
    const taskIds = [...tasksData.tasksData.keys()];
    // If the response has no `taskPeople`, keep the stored members of the cards.
    const people = parseObjectPeopleAsMaps(taskPeople ?? {}, taskPeople ? taskIds : []);
    return [
      viewDataActions.onFetchProjectTasksDataSuccess(projectId, {
        ...tasksData,
        ...normalizeChecklistsItemsBasicDataFromAPI(taskChecklist ?? []),
        taskFollowerIds: parseIdsByObject(taskFollowerIds),
        taskTagIds: parseIdsByObject(taskTags) ?? null,
        taskPeopleIds: people.peopleIds,
        taskPeopleRole: people.peopleRole,
      }),
    ];
  });
}

/** Fetches lists and cards. Succeeds even if a fetch fails, as each one records its own status. */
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
  const [board, part] = yield* checkNeedsFetch(projectId, "getListTasks", listId);
  if (!board || !part) return;
  yield* trackFetch("getListTasks", listId, function* () {
    const response = yield* cps(restApiClient.getListTasks, listId);
    return [viewDataActions.onFetchListTasksDataSuccess(normalizeTasksDataFromAPI(response))];
  });
}
