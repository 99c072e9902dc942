import { Map as Table } from "immutable";
import { usersSelectors, type UserProps } from "@/models/accounts/users/selectors";
import type { RoleByUserId } from "@/models/spaces/projects/actions";
import {
  projectsDomainSelectors,
  type ProjectProps,
} from "@/models/spaces/projects/domainSelectors";
import { ProjectType } from "@/models/spaces/projects/Project";
import { FIRST_PROJECT_NAME } from "@/models/spaces/projects/projectEnums";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createValueEqualSelector } from "@/store/selectors";
import { accessibleProjectsSelectors } from "./accessibleProjects";
import { sortProjectMembers } from "./projectPeople";

const {
  selectProjectNames,
  selectProjectPeople,
  selectProjectsFollowerIds,
  selectProjectsPeople,
  selectProjectsPeopleRoleDomain,
  selectProjectTypes,
} = projectsDomainSelectors;
const { selectCurrentUserId, selectUsersName } = usersSelectors;
const {
  selectCurrentOrganizationActivePeople,
  selectCurrentOrganizationActivePeopleWithoutBot,
  selectCurrentOrganizationAllGuestUserIds,
} = organizationPeopleSelectors;

const noIds: Ids = [];
const noRoles: RoleByUserId = Table();

const selectProjectPeopleRole = (state: RootState, { projectId }: ProjectProps): RoleByUserId =>
  accessibleProjectsSelectors.selectProjectsPeopleRole(state).get(projectId ?? "", noRoles);

const selectProjectUserRole = (state: RootState, { userId, ...props }: ProjectProps & UserProps) =>
  selectProjectPeopleRole(state, props).get(userId ?? "");

const selectProjectMembers = createKeyedSelector(
  ["projectId"],
  [selectProjectPeople, selectCurrentOrganizationAllGuestUserIds],
  (people, guests) => people.filter((id) => !guests.includes(id)),
);

const selectProjectFollowerIds = (state: RootState, { projectId }: ProjectProps): Ids =>
  selectProjectsFollowerIds(state).get(projectId ?? "", noIds);

const selectIsCurrentUserProjectMember = (state: RootState, props: ProjectProps): boolean =>
  selectProjectPeople(state, props).includes(selectCurrentUserId(state) ?? "");

/** Ids of the spaces in which a user has a role, from all workspaces. */
const selectUserAssignedProjectIds = createKeyedSelector(
  ["userId"],
  [
    selectProjectsPeopleRoleDomain,
    selectProjectTypes,
    (_state: RootState, { userId }: UserProps) => userId,
  ],
  (rolesByProject, types, userId): Ids => [
    ...rolesByProject
      .filter((roles, id) => types.get(id) === ProjectType.PROJECT && roles.has(userId ?? ""))
      .keys(),
  ],
);

/** Selectors for the members and followers of a space or conversation. */
export const projectPeopleSelectors = {
  selectProjectPeople,
  /** The other member of a direct chat. In a chat without other members, this is the user. */
  selectProjectChatPartner(state: RootState, props: ProjectProps): string | undefined {
    const people = selectProjectPeople(state, props);
    return people.find((id) => id !== selectCurrentUserId(state)) ?? people[0];
  },
  selectProjectMembers,
  selectProjectGuests: createKeyedSelector(
    ["projectId"],
    [selectProjectPeople, selectCurrentOrganizationAllGuestUserIds],
    (people, guests) => people.filter((id) => guests.includes(id)),
  ),
  selectProjectPeopleRole,
  selectProjectUserRole,
  selectCurrentUserRole: (state: RootState, props: ProjectProps) =>
    selectProjectUserRole(state, { ...props, userId: selectCurrentUserId(state) }),
  selectSortedProjectMembers: createKeyedSelector(
    ["projectId"],
    [selectProjectMembers, selectProjectPeopleRole, selectUsersName],
    sortProjectMembers,
  ),
  selectSortedProjectMembersWithGuests: createKeyedSelector(
    ["projectId"],
    [selectProjectPeople, selectProjectPeopleRole, selectUsersName],
    sortProjectMembers,
  ),
  selectInvitableOrganizationMembers: createKeyedSelector(
    ["projectId"],
    [selectCurrentOrganizationActivePeopleWithoutBot, selectProjectPeople],
    (userIds, people) => userIds.filter((id) => !people.includes(id)),
  ),
  /** Users to whom cards of the space can be assigned. Guests must be members of the space. */
  selectProjectAvailableAssignees: createKeyedSelector(
    ["projectId"],
    [
      selectCurrentOrganizationActivePeople,
      selectCurrentOrganizationAllGuestUserIds,
      selectProjectPeople,
    ],
    (userIds, guests, people) =>
      userIds.filter((id) => !guests.includes(id) || people.includes(id)),
  ),

  selectProjectFollowerIds,
  selectIsCurrentUserProjectFollower: (state: RootState, props: ProjectProps) =>
    selectProjectFollowerIds(state, props).includes(selectCurrentUserId(state) ?? ""),
  selectIsCurrentUserProjectMember,
  /** Whether the user is a member of the space. Also true if `projectId` stands for no space. */
  selectIsCurrentUserInProject: (state: RootState, props: ProjectProps) =>
    !props.projectId ||
    props.projectId === FIRST_PROJECT_NAME ||
    selectIsCurrentUserProjectMember(state, props),

  selectUserAssignedProjectIds,
  selectCurrentUserAssignedProjectIds: (state: RootState) =>
    selectUserAssignedProjectIds(state, { userId: selectCurrentUserId(state) }),
  selectUserAssignedProjectNames: createKeyedSelector(
    ["userId"],
    [selectUserAssignedProjectIds, selectProjectNames],
    (projectIds, names) => projectIds.map((id) => names.get(id) ?? ""),
  ),
  /** All other users who have a space in common with the user. */
  selectCurrentUserSharedProjectsPeople: createValueEqualSelector(
    [selectProjectsPeople, selectProjectTypes, selectCurrentUserId],
    (peopleByProject, types, userId): Ids => {
      const sharedSpaces = peopleByProject.filter(
        (people, id) => types.get(id) === ProjectType.PROJECT && people.includes(userId ?? ""),
      );
      const people = new Set([...sharedSpaces.values()].flat());
      return [...people].filter((id) => id !== userId);
    },
  ),
};
