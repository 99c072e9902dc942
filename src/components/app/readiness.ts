import { usersSelectors } from "@/models/accounts/users/selectors";
import { appSelectors } from "@/store/app/selectors";
import { RequestType } from "@/store/requests/requestType";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

/** Whether it is known where the person begins. After a failure the phone asks again by itself. */
export const selectHasInitialData = (state: RootState): boolean =>
  requestSelectors.selectRequestIsSuccess(state, {
    requestType: RequestType.getUserInitialData,
    objectId: usersSelectors.selectCurrentUserId(state),
  });

/** The same, while no other workspace is being loaded. */
export const selectIsReady = (state: RootState): boolean =>
  appSelectors.hasLoaded(state) && selectHasInitialData(state);
