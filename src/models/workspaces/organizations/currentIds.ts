import { usersSelectors } from "@/models/accounts/users/selectors";
import type { RootState } from "@/store/rootState";
import { organizationsSelectors } from "./selectors";

/**
 * Selects the ids of the signed-in user and the current workspace. Use it only in workflows that
 * run while both exist. Views must not use it: it returns a new object each time, so they would
 * render after every action.
 */
export const selectCurrentIds = (state: RootState) => ({
  userId: usersSelectors.selectCurrentUserId(state) ?? "",
  organizationId: organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
});
