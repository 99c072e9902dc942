import type { ProjectProps } from "@/models/spaces/projects/domainSelectors";
import { ProjectType } from "@/models/spaces/projects/Project";
import { managerRoles } from "@/models/spaces/projects/projectEnums";
import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { RootState } from "@/store/rootState";
import { projectPeopleSelectors } from "./projectPeopleSelectors";

const { selectIsCurrentUserOrganizationAdmin, selectIsCurrentUserOrganizationGuest } =
  organizationPeopleSelectors;

/** Whether the user may edit a space or conversation, and remove members from it. */
export function selectIsProjectEditable(state: RootState, props: ProjectProps): boolean {
  const role = projectPeopleSelectors.selectCurrentUserRole(state, props);
  if (projectFieldSelectors.selectProjectType(state, props) !== ProjectType.PROJECT) return !!role;
  return (
    !selectIsCurrentUserOrganizationGuest(state) &&
    (managerRoles.includes(role ?? "") || selectIsCurrentUserOrganizationAdmin(state))
  );
}

/** Whether the user may add members to a space or conversation. */
export const selectCanUserInviteToProject = (state: RootState, props: ProjectProps): boolean =>
  !selectIsCurrentUserOrganizationGuest(state) &&
  (!!projectPeopleSelectors.selectCurrentUserRole(state, props) ||
    selectIsCurrentUserOrganizationAdmin(state));
