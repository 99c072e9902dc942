import { useMemo } from "react";
import { useStoreSelector } from "@/components/common/hooks/useStoreSelector";
import { useSectionLoadingState } from "@/components/leftMenu/section/useSectionLoadingState";
import { navigationSelectors } from "@/models/navigation/selectors";
import { notificationsActions } from "@/models/notifications/actions";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import {
  getOrganizationProjectsWithUnreadMessagesQueryParams as getOrganizationProjectsQueryParams,
  organizationProjectsWithUnreadMessagesRequestType as requestType,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { useDispatch } from "@/store/views";

export { getOrganizationProjectsQueryParams };

export function useDataProvider() {
  return {
    spaceList: useStoreSelector(sortedSpacesSelectors.selectSortedAvailableVisibleSpacesIds),
    currentScene: useStoreSelector(navigationSelectors.selectCurrentScene),
    currentProjectId: useStoreSelector(navigationSelectors.selectCurrentProjectId),
    ...useSectionLoadingState(requestType),
  };
}

export function useDataPersister() {
  const dispatch = useDispatch();
  return useMemo(
    () => ({
      onFetchChatNotificationSettingsTypes: () =>
        dispatch(notificationsActions.onFetchChatNotificationSettingsTypes()),
      onFetchOrganizationProjects: () =>
        dispatch(projectsActions.onGetOrganizationProjects(getOrganizationProjectsQueryParams)),
    }),
    [dispatch],
  );
}
