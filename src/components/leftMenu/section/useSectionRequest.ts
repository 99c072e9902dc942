import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { appSelectors } from "@/store/app/selectors";
import type { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector, useWakefulSelector } from "@/store/views";

/**
 * The current workspace, and whether a section still waits for what it lists there. Another workspace
 * is fetched while the menu is closed.
 */
export function useSectionRequest(requestType: RequestType) {
  const currentOrganizationId = useWakefulSelector(selectLoadedOrganizationId);
  const request = { requestType, objectId: currentOrganizationId };
  const isLoading = useSelector(
    (state) => !requestSelectors.selectIsRequestFinished(state, request),
  );
  return { currentOrganizationId, isLoading };
}

/** While edits of the last workspace go out, answers for the next would be cleared with its data. */
const selectLoadedOrganizationId = (state: RootState) =>
  appSelectors.hasLoaded(state)
    ? organizationsSelectors.selectCurrentOrganizationId(state)
    : undefined;
