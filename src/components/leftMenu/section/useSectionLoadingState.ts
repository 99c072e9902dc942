import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { appSelectors } from "@/store/app/selectors";
import type { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector, useSelectorEvenIfHidden } from "@/store/views";

/**
 * Returns the ID of the current workspace, and whether the data of a section is still loading. The
 * ID changes even while the menu is closed, so that the data of a new workspace is fetched early.
 */
export function useSectionLoadingState(requestType: RequestType) {
  const currentOrganizationId = useSelectorEvenIfHidden(selectLoadedOrganizationId);
  const request = { requestType, objectId: currentOrganizationId };
  const isLoading = useSelector(
    (state) => !requestSelectors.selectIsRequestFinished(state, request),
  );
  return { currentOrganizationId, isLoading };
}

/** Returns undefined while the app switches workspaces, because data fetched then is cleared. */
const selectLoadedOrganizationId = (state: RootState) =>
  appSelectors.hasLoaded(state)
    ? organizationsSelectors.selectCurrentOrganizationId(state)
    : undefined;
