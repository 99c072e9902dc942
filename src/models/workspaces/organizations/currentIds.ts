import { usersSelectors } from "@/models/accounts/users/selectors";
import type { RootState } from "@/store/rootState";
import { organizationsSelectors } from "./selectors";

/**
 * Selects the ids of the current user and workspace. Use it only in workflows that run while both
 * exist. It returns a new object each time, so a view would render after every action.
 */
export const selectCurrentIds = (state: RootState) => ({
  userId: usersSelectors.selectCurrentUserId(state) ?? "",
  organizationId: organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
});
