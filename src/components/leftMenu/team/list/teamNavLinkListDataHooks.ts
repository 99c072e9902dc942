import { useMemo } from "react";
import { navigationSelectors } from "../../../../models/navigation/selectors";
import { projectsActions } from "../../../../models/spaces/projects/actions";
import { projectsSelectors } from "../../../../models/spaces/projects/selectors";
import { organizationsSelectors } from "../../../../models/workspaces/organizations/selectors";
import { requestSelectors } from "../../../../store/requests/selectors";
import { useDispatch } from "../../../../store/views";
import { useStoreSelector } from "../../../common/hooks/useStoreSelector";
import {
  fetchOrganizationProjectsRequestType as requestType,
  organizationDirectAndGroupChatQueryParams,
} from "../../section/organizationProjectsQueries";

export function useDataProvider() {
  const currentOrganizationId = useStoreSelector(
    organizationsSelectors.selectCurrentOrganizationId,
  );
  const request = { requestType, objectId: currentOrganizationId };
  return {
    conversationDescriptors: useStoreSelector(
      projectsSelectors.selectSortedConversationDescriptors,
    ),
    currentScene: useStoreSelector(navigationSelectors.selectCurrentScene),
    currentConversationId: useStoreSelector(navigationSelectors.selectCurrentConversationId),
    currentOrganizationId,
    isLoading: useStoreSelector(
      (state) => !requestSelectors.selectIsRequestFinished(state, request),
    ),
  };
}

export function useDataPersister() {
  const dispatch = useDispatch();
  return useMemo(
    () => ({
      onFetchTeamList: () =>
        dispatch(
          projectsActions.onGetOrganizationProjects(organizationDirectAndGroupChatQueryParams),
        ),
      onGetConversationSettings: () => dispatch(projectsActions.onGetConversationSettings()),
    }),
    [dispatch],
  );
}
