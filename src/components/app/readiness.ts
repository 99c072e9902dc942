import { usersSelectors } from "@/models/accounts/users/selectors";
import { selectInitialDataStatus } from "@/models/loading/selectors";
import { appSelectors } from "@/store/app/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

/** Whether it is known where the person begins. After a failure the phone asks again by itself. */
export const selectHasInitialData = (state: RootState): boolean =>
  selectInitialDataStatus(state) === "SUCCESS";

/** The same, while no other workspace is being loaded. */
export const selectIsReady = (state: RootState): boolean =>
  appSelectors.hasLoaded(state) && selectHasInitialData(state);

/** Whether all workspaces of the person are known. The start knows of one alone. */
export const selectAreWorkspacesKnown = (state: RootState): boolean =>
  requestSelectors.selectRequestIsSuccess(state, {
    requestType: "getOrganizations",
    objectId: usersSelectors.selectCurrentUserId(state),
  });
