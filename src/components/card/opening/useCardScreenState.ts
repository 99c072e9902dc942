import { useEffect, useEffectEvent } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { tasksActions } from "@/models/cards/tasks/actions";
import { getProjectWithPeopleQueryParams } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector, useStore } from "@/store/views";
import {
  getCardDetailsRequest,
  selectIsCardBeingCreated,
  selectMissingListId,
  selectMissingSpaceId,
  getSpaceRequest,
  type CardScreenState,
} from "./cardScreenState";

/**
 * Fetches a card when the user opens it. Also fetches the card's space if that is not in the store.
 */
export function useCardScreenState(
  taskId: string,
  selectOpening: (state: RootState, taskId: string) => CardScreenState,
) {
  const store = useStore();
  const dispatch = useDispatch();
  const isBeingCreated = useSelector((state) => selectIsCardBeingCreated(state, taskId));
  const missingListId = useSelector((state) => selectMissingListId(state, taskId));
  const missingSpaceId = useSelector((state) => selectMissingSpaceId(state, taskId));

  const fetchDetails = useEffectEvent(() => {
    const state = store.getState();
    const details = getCardDetailsRequest(taskId);
    const isNeeded =
      requestSelectors.selectIsRequestRepeatable(state, details) ||
      (missingListId && !requestSelectors.selectRequestIsLoading(state, details));
    if (isNeeded && !isBeingCreated) dispatch(tasksActions.onFetchTaskDetails(taskId));
  });
  useEffect(() => fetchDetails(), [taskId, isBeingCreated, missingListId]);
  useRefetchOnReconnect(
    { taskId },
    {
      action: tasksActions.onFetchTaskDetails,
      paramsToInject: [{ key: "taskId" }],
      isArgumentsValid: () => !isBeingCreated,
    },
  );

  // Show no alert if the service refuses to return the space. The screen already shows that the
  // user has no access, for example after another user has moved the card to a private space.
  const fetchSpace = useEffectEvent(() => {
    const space = getSpaceRequest(missingSpaceId);
    if (missingSpaceId && requestSelectors.selectIsRequestRepeatable(store.getState(), space)) {
      dispatch(
        projectsActions.onFetchProject(missingSpaceId, getProjectWithPeopleQueryParams, true),
      );
    }
  });
  useEffect(() => fetchSpace(), [missingSpaceId]);

  return {
    screenState: useSelector((state) => selectOpening(state, taskId)),
    onRetry: () => {
      dispatch(tasksActions.onFetchTaskDetails(taskId));
      if (missingSpaceId) {
        dispatch(projectsActions.onFetchProject(missingSpaceId, getProjectWithPeopleQueryParams));
      }
    },
  };
}
