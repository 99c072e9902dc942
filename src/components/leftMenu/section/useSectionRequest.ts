import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import { useSelector, useWakefulSelector } from "@/store/views";

/**
 * The current workspace, and whether a section still waits for what it lists there. Another workspace
 * is fetched while the menu is closed.
 */
export function useSectionRequest(requestType: RequestType) {
  const currentOrganizationId = useWakefulSelector(
    organizationsSelectors.selectCurrentOrganizationId,
  );
  const request = { requestType, objectId: currentOrganizationId };
  const isLoading = useSelector(
    (state) => !requestSelectors.selectIsRequestFinished(state, request),
  );
  return { currentOrganizationId, isLoading };
}
