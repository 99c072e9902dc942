import { usersSelectors } from "@/models/accounts/users/selectors";
import type { RootState } from "@/store/rootState";
import { organizationsSelectors } from "./selectors";

/**
 * For workflows: who acts, and in which workspace. What asks for them runs only while both are known.
 * A view would redraw with every change: the object is a new one each time.
 */
export const selectCurrentIds = (state: RootState) => ({
  userId: usersSelectors.selectCurrentUserId(state) ?? "",
  organizationId: organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
});
