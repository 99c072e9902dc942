import { useEffect, useEffectEvent } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { tasksActions } from "@/models/cards/tasks/actions";
import { getProjectWithPeopleQueryParams } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector, useStore } from "@/store/views";
import {
  detailsRequest,
  selectIsCardBeingCreated,
  selectUnknownListId,
  selectUnknownSpaceId,
  spaceRequest,
  type CardOpening,
} from "./cardOpening";

/**
 * Fetches a card when the user opens it. Also fetches the card's space if that is not in the store.
 */
export function useCardOpening(
  taskId: string,
  selectOpening: (state: RootState, taskId: string) => CardOpening,
) {
  const store = useStore();
  const dispatch = useDispatch();
  const isBeingCreated = useSelector((state) => selectIsCardBeingCreated(state, taskId));
  const unknownListId = useSelector((state) => selectUnknownListId(state, taskId));
  const unknownSpaceId = useSelector((state) => selectUnknownSpaceId(state, taskId));

  const fetchDetails = useEffectEvent(() => {
    const state = store.getState();
    const details = detailsRequest(taskId);
    const isNeeded =
      requestSelectors.selectIsRequestRepeatable(state, details) ||
      (unknownListId && !requestSelectors.selectRequestIsLoading(state, details));
    if (isNeeded && !isBeingCreated) dispatch(tasksActions.onFetchTaskDetails(taskId));
  });
  useEffect(() => fetchDetails(), [taskId, isBeingCreated, unknownListId]);
  useRefetchOnReconnect(
    { taskId },
    {
      action: tasksActions.onFetchTaskDetails,
      paramsToInject: [{ key: "taskId" }],
      isArgumentsValid: () => !isBeingCreated,
    },
  );

  // Fetch the space without an alert if the service refuses. The screen already shows that the user
  // has no access, for example after another user has moved the card to a private space.
  const fetchSpace = useEffectEvent(() => {
    const space = spaceRequest(unknownSpaceId);
    if (unknownSpaceId && requestSelectors.selectIsRequestRepeatable(store.getState(), space)) {
      dispatch(
        projectsActions.onFetchProject(unknownSpaceId, getProjectWithPeopleQueryParams, true),
      );
    }
  });
  useEffect(() => fetchSpace(), [unknownSpaceId]);

  return {
    opening: useSelector((state) => selectOpening(state, taskId)),
    onRetry: () => {
      dispatch(tasksActions.onFetchTaskDetails(taskId));
      if (unknownSpaceId) {
        dispatch(projectsActions.onFetchProject(unknownSpaceId, getProjectWithPeopleQueryParams));
      }
    },
  };
}
