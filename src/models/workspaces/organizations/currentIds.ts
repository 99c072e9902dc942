import type { RootState } from "../../../store/rootState";
import { usersSelectors } from "../../accounts/users/selectors";
import { organizationsSelectors } from "./selectors";

/**
 * For workflows: who acts, and in which workspace. What asks for them runs only while both are known.
 * A view would redraw with every change: the object is a new one each time.
 */
export const selectCurrentIds = (state: RootState) => ({
  userId: usersSelectors.selectCurrentUserId(state) ?? "",
  organizationId: organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
});
