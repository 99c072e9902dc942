import { useMemo } from "react";
import { useStoreSelector } from "@/components/common/hooks/useStoreSelector";
import {
  fetchAvailableSpacesRequestType as requestType,
  getAvailableOrganizationProjectsQueryParams,
} from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useDispatch } from "@/store/views";

export function useDataProvider() {
  const objectId = useStoreSelector(organizationsSelectors.selectCurrentOrganizationId);
  return {
    availableInvisibleSpaces: useStoreSelector(projectsSelectors.selectAvailableInvisibleSpaces),
    availableVisibleSpaces: useStoreSelector(projectsSelectors.selectAvailableVisibleSpaces),
    isFetchAvailableSpacesRequestRepeatable: useStoreSelector((state) =>
      requestSelectors.selectIsRequestRepeatable(state, { requestType, objectId }),
    ),
  };
}

export function useDataPersister() {
  const dispatch = useDispatch();
  return useMemo(
    () => ({
      /** Passes false, or the store would list the user as a member of all these spaces. */
      onFetchAvailableSpaces: () =>
        dispatch(
          projectsActions.onGetOrganizationProjects(
            getAvailableOrganizationProjectsQueryParams,
            false,
          ),
        ),
    }),
    [dispatch],
  );
}
