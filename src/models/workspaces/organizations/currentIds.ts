import type { RootState } from "../../../store/rootState";
import { usersSelectors } from "../../accounts/users/selectors";
import { organizationsSelectors } from "./selectors";

/** Who acts, and in which workspace. What asks for them runs only while both are known. */
export const selectCurrentIds = (state: RootState) => ({
  userId: usersSelectors.selectCurrentUserId(state) ?? "",
  organizationId: organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
});
