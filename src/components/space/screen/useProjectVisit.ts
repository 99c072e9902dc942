import { useEffect, useEffectEvent } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { runWhenIdle } from "@/components/common/hooks/runWhenIdle";
import {
  getProjectWithPeopleQueryParams,
  projectWithPeopleRequestType,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector, useStore } from "@/store/views";

const projectRefetchConfig = {
  action: projectsActions.onFetchProject,
  paramsToInject: [
    { key: "projectId" },
    { key: "queryParams", defaultValue: getProjectWithPeopleQueryParams },
  ],
} as const;

/**
 * Fetches the space or conversation that the user has opened, and reports the visit to the service.
 * If the conversation was hidden in the side menu, it becomes visible again.
 */
export function useProjectVisit(projectId: string) {
  const store = useStore();
  const dispatch = useDispatch();
  useRefetchOnReconnect({ projectId }, projectRefetchConfig);

  const fetchOnce = useEffectEvent(() => {
    const request = { requestType: projectWithPeopleRequestType, objectId: projectId };
    if (requestSelectors.selectIsRequestRepeatable(store.getState(), request)) {
      dispatch(projectsActions.onFetchProject(projectId, getProjectWithPeopleQueryParams));
    }
  });
  useEffect(() => runWhenIdle(() => fetchOnce()), []);

  const conversationId = useSelector((state) => selectConversationId(state, projectId));
  useEffect(() => {
    if (conversationId) dispatch(projectsActions.onSetIsConversationVisible(conversationId, true));
  }, [conversationId, dispatch]);

  useEffect(() => {
    dispatch(projectsActions.onSetProjectLatestVisit(projectId));
  }, [projectId, dispatch]);
}

/** Returns the ID of a conversation, or null for a space or if the members are not loaded yet. */
function selectConversationId(state: RootState, projectId: string): string | null {
  const project = { projectId };
  const isConversation =
    projectsSelectors.selectProjectIsGroupOrDirectChat(state, project) &&
    projectsSelectors.selectProjectPeople(state, project).length > 0;
  return isConversation ? projectsSelectors.selectConversationIdByProjectId(state, project) : null;
}
