import {
  CREATE_SPACE_DENIED_TEXT,
  createPermissionAlertAction,
} from "@/models/spaces/people/showPermissionAlert";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useStore } from "@/store/views";

const { selectIsCurrentUserOrganizationGuest } = organizationPeopleSelectors;

/**
 * Returns a function that checks whether the user may create a space, and shows an alert if not.
 * Call it before a form closes, so that the input is not lost.
 */
export function useSpaceCreationCheck() {
  const store = useStore();
  return (): boolean => {
    const isGuest = selectIsCurrentUserOrganizationGuest(store.getState());
    if (isGuest) store.dispatch(createPermissionAlertAction(CREATE_SPACE_DENIED_TEXT));
    return !isGuest;
  };
}
