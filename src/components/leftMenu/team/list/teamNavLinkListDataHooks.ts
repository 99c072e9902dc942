import { useMemo } from "react";
import { useStoreSelector } from "@/components/common/hooks/useStoreSelector";
import { useSectionLoadingState } from "@/components/leftMenu/section/useSectionLoadingState";
import { navigationSelectors } from "@/models/navigation/selectors";
import {
  fetchOrganizationProjectsRequestType as requestType,
  organizationDirectAndGroupChatQueryParams,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch } from "@/store/views";

export function useDataProvider() {
  return {
    conversationDescriptors: useStoreSelector(
      projectsSelectors.selectSortedConversationDescriptors,
    ),
    currentScene: useStoreSelector(navigationSelectors.selectCurrentScene),
    currentConversationId: useStoreSelector(navigationSelectors.selectCurrentConversationId),
    ...useSectionLoadingState(requestType),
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
