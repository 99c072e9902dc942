import { useMemo } from "react";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useSelector } from "@/store/views";

/**
 * By what the active people of the workspace can be found. The phone also remembers those who have
 * left, and those of other workspaces: nobody can talk to them, or add them.
 */
export function useSearchNames() {
  const names = useSelector(usersSelectors.selectUsersSearchName);
  const activeIds = useSelector(organizationPeopleSelectors.selectCurrentOrganizationActivePeople);
  return useMemo(() => filterImmutableObjectByKeys(names, activeIds), [names, activeIds]);
}
