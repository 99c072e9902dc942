import { CREATE_SPACE_REFUSAL, permissionAlert } from "@/models/spaces/people/showPermissionAlert";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useStore } from "@/store/views";

const { selectIsCurrentUserOrganizationGuest } = organizationPeopleSelectors;

/** Gives a question to ask before a form is given up: whoever may not make a space is told so. */
export function useSpaceCreationRight() {
  const store = useStore();
  return (): boolean => {
    const isGuest = selectIsCurrentUserOrganizationGuest(store.getState());
    if (isGuest) store.dispatch(permissionAlert(CREATE_SPACE_REFUSAL));
    return !isGuest;
  };
}
