import { usersSelectors } from "@/models/accounts/users/selectors";
import type { RootState } from "@/store/rootState";
import { organizationsSelectors } from "./selectors";

/**
 * Selects the ids of the signed-in user and the current workspace. Use it only in workflows that
 * run while both exist. In a view, it would cause a render after every action, because it returns a
 * new object each time.
 */
export const selectCurrentIds = (state: RootState) => ({
  userId: usersSelectors.selectCurrentUserId(state) ?? "",
  organizationId: organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
});
