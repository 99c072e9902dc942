import { usersSelectors } from "@/models/accounts/users/selectors";
import { selectInitialDataStatus } from "@/models/loading/selectors";
import { appSelectors } from "@/store/app/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

/** Whether the data for the first screen is loaded. False after a failure, until a retry works. */
export const selectHasInitialData = (state: RootState): boolean =>
  selectInitialDataStatus(state) === "SUCCESS";

/** Like `selectHasInitialData`, but false while another workspace is loading. */
export const selectIsAppReady = (state: RootState): boolean =>
  appSelectors.hasLoaded(state) && selectHasInitialData(state);

/** Whether all workspaces of the user are loaded. When the app starts, it loads only one. */
export const selectAreWorkspacesLoaded = (state: RootState): boolean =>
  requestSelectors.selectRequestIsSuccess(state, {
    requestType: "getOrganizations",
    objectId: usersSelectors.selectCurrentUserId(state),
  });
