import { useMemo } from "react";
import { notificationsActions } from "../../../../models/live/notifications/actions";
import { navigationSelectors } from "../../../../models/navigation/selectors";
import { projectsActions } from "../../../../models/spaces/projects/actions";
import { sortedSpacesSelectors } from "../../../../models/spaces/projects/sortedSpacesSelectors";
import { organizationsSelectors } from "../../../../models/workspaces/organizations/selectors";
import { requestSelectors } from "../../../../store/requests/selectors";
import { useDispatch } from "../../../../store/views";
import { useStoreSelector } from "../../../common/hooks/useStoreSelector";
import {
  getOrganizationProjectsWithUnreadMessagesQueryParams as getOrganizationProjectsQueryParams,
  organizationProjectsWithUnreadMessagesRequestType as requestType,
} from "../../section/organizationProjectsQueries";

export { getOrganizationProjectsQueryParams };

export function useDataProvider() {
  const currentOrganizationId = useStoreSelector(
    organizationsSelectors.selectCurrentOrganizationId,
  );
  const request = { requestType, objectId: currentOrganizationId };
  return {
    spaceList: useStoreSelector(sortedSpacesSelectors.selectSortedAvailableVisibleSpacesIds),
    currentScene: useStoreSelector(navigationSelectors.selectCurrentScene),
    currentProjectId: useStoreSelector(navigationSelectors.selectCurrentProjectId),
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
      onFetchChatNotificationSettingsTypes: () =>
        dispatch(notificationsActions.onFetchChatNotificationSettingsTypes()),
      onFetchOrganizationProjects: () =>
        dispatch(projectsActions.onGetOrganizationProjects(getOrganizationProjectsQueryParams)),
    }),
    [dispatch],
  );
}
