import { EntityStatus } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { loadFilter } from "@/models/cards/filters/workflows";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { FIRST_PROJECT_NAME } from "@/models/spaces/projects/projectEnums";
import { projectsSelectors } from "@/models/spaces/selectors";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { getCustomFieldsMap } from "@/models/workspaces/extensions/customFieldIds";
import { TargetType } from "@/models/workspaces/extensions/extensionEnums";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import type { AnyAction } from "@/store/actions";
import { cps, put, select, waitFor, type Workflow } from "@/store/effects";
import { filterList } from "@/store/lists";
import { asObject } from "@/store/records";
import { getRequestTypeWithParams } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch } from "@/store/requests/trackRequest";
import type { RootState } from "@/store/rootState";
import { viewDataActions, type ViewQuery } from "./actions";
import { parseConversationViewData, parseProjectViewData } from "./parseViewData";
import { projectViewRequestSelectors, selectIsShowingArchived } from "./selectors";
import type { ConversationViewData } from "./viewData";

const { restApiClient } = VendaroClient;

type PayloadOf<Name extends keyof typeof viewDataActions> =
  ReturnType<(typeof viewDataActions)[Name]> extends { payload: infer P } ? P : never;

/** Fetches the board of a space or conversation, unless it is already loaded. */
export function* onFetchSpaceOrConversationViewData({
  objectId,
  filterId,
  force,
}: PayloadOf<"onFetchSpaceOrConversationViewData">): Workflow {
  if (objectId === FIRST_PROJECT_NAME) return;
  const projectId = yield* select(projectsSelectors.selectProjectIdByObjectId, { objectId });
  const isDirectChat = yield* select(projectsSelectors.selectProjectIsDirectChat, { projectId });
  const queryParams = { fetchArchived: filterId ? yield* resolveFetchArchived(filterId) : false };
  if (isDirectChat) yield* fetchDirectChatBoard(projectId, queryParams, force);
  else yield* fetchSpaceBoard(projectId, queryParams, force);
}

function* fetchDirectChatBoard(
  projectId: string,
  queryParams: ViewQuery,
  force?: boolean,
): Workflow {
  const requestType = getRequestTypeWithParams("getConversationViewData", queryParams);
  const isRepeatable = yield* select(requestSelectors.selectIsRequestRepeatable, {
    requestType,
    objectId: projectId,
  });
  if (!isRepeatable && !force) return;
  const selectPartner = (state: RootState) =>
    projectsSelectors.selectProjectChatPartner(state, { projectId });
  yield* waitFor(selectPartner);
  const conversationUserId = (yield* select(selectPartner)) ?? "";
  yield* onFetchConversationViewData({ projectId, conversationUserId, queryParams });
}

function* fetchSpaceBoard(projectId: string, queryParams: ViewQuery, force?: boolean): Workflow {
  const lacksCustomFields = yield* select(requestSelectors.selectIsRequestRepeatable, {
    requestType: "getCustomFields" as const,
    objectId: [TargetType.PROJECT, projectId],
  });
  if (lacksCustomFields) {
    yield* put(extensionsActions.onFetchCustomFields(TargetType.PROJECT, projectId));
  }
  const isRepeatable = yield* select(
    projectViewRequestSelectors.selectProjectViewRequestIsRepeatable,
    { projectId, forceFetchArchived: queryParams.fetchArchived },
  );
  if (isRepeatable || force) {
    yield* onFetchProjectViewData({ projectId, queryParams });
  }
}

/** Fetches the board of a space, even if it is already loaded. */
export function* onFetchProjectViewData({
  projectId,
  queryParams = { fetchArchived: false },
}: PayloadOf<"onFetchProjectViewData">): Workflow {
  if (projectId === FIRST_PROJECT_NAME) return;
  const requestType = getRequestTypeWithParams("getProjectViewData", queryParams);
  yield* trackFetch(
    requestType,
    projectId,
    function* () {
      const response = yield* cps(restApiClient.getProjectViewData, projectId, queryParams);
      if (response == null) return [];
      const customFields = getCustomFieldsMap(
        asObject(response).tasksCustomFields,
        TargetType.TASK,
      );
      return [
        viewDataActions.onFetchProjectViewDataSuccess(projectId, parseProjectViewData(response)),
        ...(customFields.isEmpty()
          ? []
          : [extensionsActions.onBatchCustomFieldValues(customFields)]),
      ];
    },
    { isVital: true },
  );
}

export function* onFetchConversationViewData({
  projectId,
  conversationUserId,
  queryParams = { fetchArchived: false },
}: PayloadOf<"onFetchConversationViewData">): Workflow {
  const requestType = getRequestTypeWithParams("getConversationViewData", queryParams);
  yield* trackFetch(
    requestType,
    projectId,
    function* () {
      const { organizationId } = yield* select(selectCurrentIds);
      const response = yield* cps(
        restApiClient.getConversationViewData,
        organizationId,
        conversationUserId,
        queryParams,
      );
      if (response == null) return [];
      const data = parseConversationViewData(response);
      return [
        ...(yield* select(createUnassignActions, conversationUserId, data)),
        viewDataActions.onFetchConversationViewDataSuccess(projectId, data),
      ];
    },
    { isVital: true },
  );
}

/**
 * Creates actions that remove a user from the cards that a response lacks. The response contains
 * all open cards of the user in this workspace. So a missing card was archived or reassigned.
 */
const createUnassignActions = (
  state: RootState,
  userId: string,
  { tasksData }: ConversationViewData,
): readonly AnyAction[] => {
  const { organizationId } = selectCurrentIds(state);
  const organizationIds = state.ProjectsModel.projectOrganizationIds;
  return tasksSelectors
    .selectAllTasksAssignedToUser(state, { userId })
    .filter((taskId) => {
      const projectId = tasksSelectors.selectProjectIdByTaskId(state, { taskId }) ?? "";
      if (organizationIds.get(projectId) !== organizationId) return false;
      const status = projectsSelectors.selectProjectStatus(state, { projectId });
      const isOpen = !tasksSelectors.selectIsTaskArchived(state, { taskId });
      return isOpen && status === EntityStatus.EXISTS && !tasksData.has(taskId);
    })
    .flatMap((taskId) => {
      const people = tasksSelectors.selectTaskPeople(state, { taskId });
      const roles = tasksSelectors.selectTaskPeopleRole(state, { taskId });
      return [
        tasksActions.onUpdateTaskPeopleIds(taskId, filterList(people, userId) ?? []),
        tasksActions.onUpdateTaskPeopleRole(taskId, roles.delete(userId)),
      ];
    });
};

/** Returns whether the filter shows archived cards. Loads the filter from the device first. */
function* resolveFetchArchived(filterId: string): Workflow<boolean> {
  yield* loadFilter({ payload: { filterId } });
  return yield* select(selectIsShowingArchived, filterId);
}
