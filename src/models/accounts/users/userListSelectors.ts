import { EntityStatus } from "@/client/entityEnums";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { OrganizationPeopleRole } from "@/models/workspaces/organizations/organizationEnums";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { Ids } from "@/store/lists";
import { createKeyedSelector, createSelector, createValueEqualSelector } from "@/store/selectors";
import { compareTexts } from "@/store/texts";
import { usersSelectors } from "./selectors";
import type { User } from "./User";
import { getInitials } from "./userInitials";
import { getUserNickname } from "./userNames";

const { selectCurrentUserId, selectCurrentUserOrganizationIds, selectUsersData } = usersSelectors;
const {
  selectAllOrganizationNames,
  selectAllOrganizationsData,
  selectCurrentOrganizationActivePeopleRole,
  selectUsersStatusInCurrentOrganization,
} = organizationsSelectors;

const selectUserIds = createValueEqualSelector([selectUsersData], (users): Ids => [
  ...users.keys(),
]);

const selectAllUserIds = createValueEqualSelector(
  [selectUserIds, selectUsersStatusInCurrentOrganization],
  (userIds, statuses) => userIds.filter((id) => statuses.get(id) === EntityStatus.EXISTS),
);

/** Converts a user to an entry in the list of users who can be mentioned. */
const createMentionEntry = (user: User) => ({
  userId: user.id,
  displayValue: getUserNickname(user),
  email: user.email ?? "",
  fullName: `${user.firstName ?? ""} ${user.lastName ?? ""}`,
  avatarUrl: user.avatarUrl,
  type: "user" as const,
  isBot: user.isBot,
});

const createOwnOrganizationIdsSelector = (status: EntityStatus) =>
  createValueEqualSelector(
    [selectCurrentUserOrganizationIds, selectAllOrganizationsData],
    (organizationIds, organizations) =>
      organizationIds.filter((id) => organizations.get(id)?.status === status),
  );

const selectCurrentUserExistingOrganizationIds = createOwnOrganizationIdsSelector(
  EntityStatus.EXISTS,
);

export const userListSelectors = {
  /** All loaded users, including deactivated ones. */
  selectUserIds,
  /** Only the active users of the current workspace. */
  selectAllUserIds,
  selectAllUserIdsExceptCurrent: createSelector(
    [selectAllUserIds, selectCurrentUserId],
    (userIds, currentUserId) => userIds.filter((id) => id !== currentUserId),
  ),
  selectUsersInitials: createValueEqualSelector([selectUsersData], (users) =>
    users.map(({ firstName, lastName, email }) => getInitials(firstName, lastName, email)),
  ),

  /** Guests can mention, and be mentioned by, only the members of the space. */
  selectUsersProjectMentionData: createKeyedSelector(
    ["projectId"],
    [
      selectAllUserIds,
      selectUsersData,
      organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest,
      selectCurrentOrganizationActivePeopleRole,
      projectsDomainSelectors.selectProjectPeople,
    ],
    (userIds, users, isGuest, roles, projectPeople) =>
      userIds
        .filter(
          (id) =>
            projectPeople.includes(id) ||
            (!isGuest && roles.get(id) !== OrganizationPeopleRole.GUEST),
        )
        .flatMap((id) => users.get(id) ?? [])
        .map(createMentionEntry),
  ),

  // Workspaces of the signed-in user

  selectCurrentUserExistingOrganizationIds,
  /** Sorted by name, with upper-case letters before all lower-case letters. */
  selectSortedCurrentUserExistingOrganizationIds: createSelector(
    [selectCurrentUserExistingOrganizationIds, selectAllOrganizationNames],
    (organizationIds, names): Ids => {
      const nameOf = (id: string) => names.get(id) ?? "";
      return [...organizationIds].sort((a, b) => compareTexts(nameOf(a), nameOf(b)));
    },
  ),
  selectCurrentUserArchivedOrganizationIds: createOwnOrganizationIdsSelector(EntityStatus.ARCHIVED),
};
