import { EntityType } from "@/client/entityEnums";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { makeFilterId } from "@/models/cards/filters/filterIds";
import { filtersSelectors } from "@/models/cards/filters/selectors";
import { TaskStatusFilterType } from "@/models/cards/tasks/taskEnums";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { RequestState } from "@/store/requests/reducer";
import { RequestStatus } from "@/store/requests/requestEnums";
import { generateRequestId, type RequestId } from "@/store/requests/requestId";
import { getRequestTypeWithParams } from "@/store/requests/requestType";
import { requestGetters, requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

interface ProjectViewProps {
  readonly projectId: string | null;
  /** Whether to include archived cards, even if the user's filter hides them. */
  readonly forceFetchArchived?: boolean;
  readonly isConversation?: boolean;
  readonly taskFiltersTargetType?: string;
}

export const selectIsShowingArchived = (state: RootState, filterId: string): boolean =>
  filtersSelectors.selectFilterByProperty(state, { filterId, property: "status" }) ===
  TaskStatusFilterType.ARCHIVED;

/** Returns the id of the request for a board, which depends on the user's current filter. */
function selectProjectViewRequestId(
  state: RootState,
  {
    projectId,
    forceFetchArchived = false,
    isConversation = false,
    taskFiltersTargetType = "",
  }: ProjectViewProps,
): RequestId {
  const userId = usersSelectors.selectCurrentUserId(state) ?? "";
  const filterId = makeFilterId(userId, taskFiltersTargetType, projectId ?? undefined);
  const requestType = getRequestTypeWithParams(
    isConversation ? "getConversationViewData" : "getProjectViewData",
    { fetchArchived: forceFetchArchived || selectIsShowingArchived(state, filterId) },
  );
  return generateRequestId(requestType, projectId);
}

const createViewRequestSelector =
  <Result>(read: (state: RequestState, id: RequestId, props: ProjectViewProps) => Result) =>
  (state: RootState, props: ProjectViewProps): Result =>
    read(state.RequestModel, selectProjectViewRequestId(state, props), props);

export const projectViewRequestSelectors = {
  selectProjectViewRequestId,
  selectProjectViewRequestStatus: createViewRequestSelector(requestGetters.status),
  selectProjectViewRequestIsLoading: createViewRequestSelector(
    (state, id) => requestGetters.status(state, id) === RequestStatus.LOADING,
  ),
  selectProjectViewRequestIsLoadingInitially: createViewRequestSelector(
    requestGetters.isLoadingInitially,
  ),
  selectProjectViewRequestIsRefused: createViewRequestSelector(requestGetters.isRefused),
  selectProjectViewRequestCount: createViewRequestSelector(requestGetters.count),
  selectProjectViewRequestTimestamp: createViewRequestSelector((state, id) =>
    state.timestamp.get(id, 0),
  ),
  selectProjectViewRequestIsDirty: createViewRequestSelector(requestGetters.isDirty),
  selectProjectViewRequestIsRepeatable: createViewRequestSelector((state, id, { projectId }) =>
    requestGetters.isRepeatableIn(state, id, {
      containerType: EntityType.PROJECT_DATA,
      containerId: projectId,
    }),
  ),
};

/** Returns the status of the request that fetches the workspace to open. */
export const selectInitialDataStatus = (state: RootState) =>
  requestSelectors.selectRequestStatus(state, {
    requestType: "getUserInitialData",
    objectId: usersSelectors.selectCurrentUserId(state),
  });

export const selectOrganizationGuestsViewRequestStatus = (state: RootState) =>
  requestSelectors.selectRequestStatus(state, {
    requestType: "getOrganizationProjectsGuestInProject",
    objectId: organizationsSelectors.selectCurrentOrganizationId(state),
  });
