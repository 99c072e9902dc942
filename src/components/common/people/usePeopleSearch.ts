import { useState } from "react";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { Ids } from "@/store/lists";
import { useSelector } from "@/store/views";
import { searchUserIdsByText } from "./userSearch";

/**
 * Offers some people until something is typed, and then whoever it fits: of the active people of the
 * workspace, since nobody else can be added.
 */
export function usePeopleSearch(offeredIds: Ids, excludedIds: Ids) {
  const [inputValue, onChangeText] = useState("");
  const searchNames = useSelector(usersSelectors.selectUsersSearchName);
  const activeIds = useSelector(organizationPeopleSelectors.selectCurrentOrganizationActivePeople);
  return {
    inputValue,
    onChangeText,
    userIds: inputValue
      ? searchUserIdsByText(
          filterImmutableObjectByKeys(searchNames, activeIds),
          inputValue,
          excludedIds,
        )
      : offeredIds,
  };
}
