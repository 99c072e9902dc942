import { useEffect } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { projectViewRequestSelectors } from "@/models/loading/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector } from "@/store/views";

const listsRefetchConfig = {
  action: viewDataActions.onFetchProjectListsAndTasksData,
  paramsToInject: [{ key: "projectId" }],
} as const;

/**
 * Returns the lists of a space, so that the user can move a card or a list there. Fetches the lists
 * and their cards, unless the board of the space is already loaded.
 */
export function useSpaceLists(projectId: string) {
  const dispatch = useDispatch();
  const isBoardMissing = useSelector((state) =>
    projectViewRequestSelectors.selectProjectViewRequestIsRepeatable(state, { projectId }),
  );
  // Don't fetch the lists of a space that the user can't access, because an alert would appear.
  const hasAccess = useSelector((state) =>
    projectsSelectors.selectHasAccessToProject(state, { projectId }),
  );
  const shouldFetch = hasAccess && isBoardMissing;
  useEffect(() => {
    if (shouldFetch) dispatch(viewDataActions.onFetchProjectListsAndTasksData(projectId));
  }, [projectId, shouldFetch, dispatch]);
  useRefetchOnReconnect(
    { projectId },
    { ...listsRefetchConfig, isArgumentsValid: () => shouldFetch },
  );
  const listIds = useSelector((state) =>
    listsSelectors.selectProjectNotArchivedListIdsInOrder(state, { projectId }),
  );
  const isFetching = useSelector((state) =>
    requestSelectors.selectRequestIsLoadingInitially(state, {
      requestType: "getProjectListsAndTasks",
      objectId: projectId,
    }),
  );
  const isKnownToBeEmpty = useSelector((state) => selectAreListsFetched(state, projectId));
  const areLoaded = hasAccess && !isFetching && (listIds.length > 0 || isKnownToBeEmpty);
  return { listIds, areLoaded };
}

/** Whether the lists of a space were fetched, either with its board or by a separate request. */
const selectAreListsFetched = (state: RootState, projectId: string) =>
  projectViewRequestSelectors.selectProjectViewRequestStatus(state, { projectId }) ===
    RequestStatus.SUCCESS ||
  requestSelectors.selectRequestIsSuccess(state, {
    requestType: "getProjectLists",
    objectId: projectId,
  });
