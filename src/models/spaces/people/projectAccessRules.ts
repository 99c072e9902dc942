import { Map as Table } from "immutable";
import type { PeopleRoles } from "@/models/spaces/projects/actions";
import { ProjectType, type Project } from "@/models/spaces/projects/Project";
import type { PermissionGrant } from "@/models/spaces/projects/projectEnums";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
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

/** Whoever sees a space sees all of its cards. */
export const checkIfUserHasAccessToTask = (
  userId: string | null | undefined,
  organizationRole: OrganizationPeopleRole | undefined,
  project: Project,
  projectRoles: PeopleRoles,
  _task?: unknown,
  _taskRoles?: unknown,
  grant?: PermissionGrant,
): boolean => checkIfUserHasAccessToProject(userId, organizationRole, project, projectRoles, grant);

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

// The rest is for web clients.

/** The same for somebody who is no guest, of the spaces and conversations whose roles are known. */
export const getCurrentUserAccessibleProjects = (
  userId: string | null | undefined,
  projectsData: Table<string, Project>,
  rolesByProject: Table<string, PeopleRoles>,
): Table<string, Project> =>
  projectsData.filter((project, id) => {
    const roles = rolesByProject.get(id);
    const { MEMBER } = OrganizationPeopleRole;
    return roles !== undefined && checkIfUserHasAccessToProject(userId, MEMBER, project, roles);
  });

/** Lists or cards, by their space and then by their own id. */
type BySpace<V> = Table<string, Table<string, V>>;

const ofProjects = <V>(projectIds: Ids, bySpace: BySpace<V>): BySpace<V> =>
  filterImmutableObjectByKeys(bySpace, projectIds);

const idsOfProjects = (projectIds: Ids, bySpace: BySpace<unknown>): Ids =>
  [...ofProjects(projectIds, bySpace).values()].flatMap((entries) => [...entries.keys()]);

export const getCurrentUserAccessibleTaskLists = ofProjects;
export const getCurrentUserAccessibleTasks = ofProjects;
export const getCurrentUserAccessibleTaskListIds = idsOfProjects;
export const getCurrentUserAccessibleTaskIds = idsOfProjects;
