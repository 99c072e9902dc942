import { useMemo } from "react";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useSelector } from "@/store/views";

/**
 * Returns the searchable names of the workspace's active users, by user ID. The store also contains
 * users who left and users of other workspaces, who can't be contacted or added.
 */
export function useSearchableUserNames() {
  const names = useSelector(usersSelectors.selectUsersSearchName);
  const activeIds = useSelector(organizationPeopleSelectors.selectCurrentOrganizationActivePeople);
  return useMemo(() => filterImmutableObjectByKeys(names, activeIds), [names, activeIds]);
}
