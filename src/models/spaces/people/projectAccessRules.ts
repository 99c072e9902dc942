import { Map as Table } from "immutable";
import type { PeopleRoles } from "@/models/spaces/projects/actions";
import { ProjectType, type Project } from "@/models/spaces/projects/Project";
import type { PermissionGrant } from "@/models/spaces/projects/projectEnums";
import { OrganizationPeopleRole } from "@/models/workspaces/organizations/organizationEnums";
import type { Ids } from "@/store/lists";

/**
 * Whether a person sees a space or conversation. Conversations are seen by everybody who holds them;
 * private spaces, and by guests every space, only by who has a role in them.
 */
export function checkIfUserHasAccessToProject(
  userId: string | null | undefined,
  organizationRole: OrganizationPeopleRole | undefined,
  project: Project,
  projectRoles: PeopleRoles,
  _grant?: PermissionGrant,
): boolean {
  if (project.projectType !== ProjectType.PROJECT) return true;
  const isOpen = !project.isPrivate && organizationRole !== OrganizationPeopleRole.GUEST;
  return isOpen || projectRoles.has(userId ?? "");
}

const noRoles: PeopleRoles = Table();

/** What the person may see of the spaces and conversations, in their order. */
export const getCurrentUserAccessibleProjectIds = (
  userId: string | null | undefined,
  projectsData: Table<string, Project>,
  rolesByProject: Table<string, PeopleRoles>,
  organizationRole: OrganizationPeopleRole | undefined,
): Ids => [
  ...projectsData
    .filter((project, id) =>
      checkIfUserHasAccessToProject(
        userId,
        organizationRole,
        project,
        rolesByProject.get(id, noRoles),
      ),
    )
    .keys(),
];
