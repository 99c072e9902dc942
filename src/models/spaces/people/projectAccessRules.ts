import { Map as Table } from "immutable";
import type { RoleByUserId } from "@/models/spaces/projects/actions";
import { ProjectType, type Project } from "@/models/spaces/projects/Project";
import type { PermissionGrant } from "@/models/spaces/projects/projectEnums";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
import { OrganizationPeopleRole } from "@/models/workspaces/organizations/organizationEnums";
import type { Ids } from "@/store/lists";

/**
 * Whether a user may see a space or conversation. The service sends only the user's conversations,
 * so all are visible. To see a private space, or any space as a guest, a user must be a member.
 */
export function checkIfUserHasAccessToProject(
  userId: string | null | undefined,
  organizationRole: OrganizationPeopleRole | undefined,
  project: Project,
  projectRoles: RoleByUserId,
  _grant?: PermissionGrant,
): boolean {
  if (project.projectType !== ProjectType.PROJECT) return true;
  const isOpen = !project.isPrivate && organizationRole !== OrganizationPeopleRole.GUEST;
  return isOpen || projectRoles.has(userId ?? "");
}

/** Whether a user may see a card. Users who see a space also see all cards in it. */
export const checkIfUserHasAccessToTask = (
  userId: string | null | undefined,
  organizationRole: OrganizationPeopleRole | undefined,
  project: Project,
  projectRoles: RoleByUserId,
  _task?: unknown,
  _taskRoles?: unknown,
  grant?: PermissionGrant,
): boolean => checkIfUserHasAccessToProject(userId, organizationRole, project, projectRoles, grant);

const noRoles: RoleByUserId = Table();

/**
 * Returns the ids of the spaces and conversations that the user may see, in the order of the table.
 */
export const getCurrentUserAccessibleProjectIds = (
  userId: string | null | undefined,
  projectsData: Table<string, Project>,
  rolesByProject: Table<string, RoleByUserId>,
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

// Only the web client uses the functions below.

/** The projects that a user who is not a guest may see, except those without stored roles. */
export const getCurrentUserAccessibleProjects = (
  userId: string | null | undefined,
  projectsData: Table<string, Project>,
  rolesByProject: Table<string, RoleByUserId>,
): Table<string, Project> =>
  projectsData.filter((project, id) => {
    const roles = rolesByProject.get(id);
    const { MEMBER } = OrganizationPeopleRole;
    return roles !== undefined && checkIfUserHasAccessToProject(userId, MEMBER, project, roles);
  });

/** For each space id, a table of the lists or cards in the space by their own ids. */
type ItemsBySpaceId<V> = Table<string, Table<string, V>>;

const filterByProjects = <V>(projectIds: Ids, bySpace: ItemsBySpaceId<V>): ItemsBySpaceId<V> =>
  filterImmutableObjectByKeys(bySpace, projectIds);

const getItemIdsInProjects = (projectIds: Ids, bySpace: ItemsBySpaceId<unknown>): Ids =>
  [...filterByProjects(projectIds, bySpace).values()].flatMap((entries) => [...entries.keys()]);

export const getCurrentUserAccessibleTaskLists = filterByProjects;
export const getCurrentUserAccessibleTasks = filterByProjects;
export const getCurrentUserAccessibleTaskListIds = getItemIdsInProjects;
export const getCurrentUserAccessibleTaskIds = getItemIdsInProjects;
