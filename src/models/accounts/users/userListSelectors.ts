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

/** A person as the mention picker offers them. */
const toMention = (user: User) => ({
  userId: user.id,
  displayValue: getUserNickname(user),
  email: user.email ?? "",
  fullName: `${user.firstName ?? ""} ${user.lastName ?? ""}`,
  avatarUrl: user.avatarUrl,
  type: "user" as const,
  isBot: user.isBot,
});

const selectOwnOrganizationIdsWith = (status: EntityStatus) =>
  createValueEqualSelector(
    [selectCurrentUserOrganizationIds, selectAllOrganizationsData],
    (organizationIds, organizations) =>
      organizationIds.filter((id) => organizations.get(id)?.status === status),
  );

const selectCurrentUserExistingOrganizationIds = selectOwnOrganizationIdsWith(EntityStatus.EXISTS);

export const userListSelectors = {
  /** Everybody whom the phone has met. */
  selectUserIds,
  /** Those who are active in the current workspace. */
  selectAllUserIds,
  selectAllUserIdsExceptCurrent: createSelector(
    [selectAllUserIds, selectCurrentUserId],
    (userIds, currentUserId) => userIds.filter((id) => id !== currentUserId),
  ),
  selectUsersInitials: createValueEqualSelector([selectUsersData], (users) =>
    users.map(({ firstName, lastName, email }) => getInitials(firstName, lastName, email)),
  ),

  /** Whom the person may mention in a space: guests see, and are seen by, only its people. */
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
        .map(toMention),
  ),

  // The signed-in person's workspaces

  selectCurrentUserExistingOrganizationIds,
  /** By name; capitals come before small letters. */
  selectSortedCurrentUserExistingOrganizationIds: createSelector(
    [selectCurrentUserExistingOrganizationIds, selectAllOrganizationNames],
    (organizationIds, names): Ids => {
      const nameOf = (id: string) => names.get(id) ?? "";
      return [...organizationIds].sort((a, b) => compareTexts(nameOf(a), nameOf(b)));
    },
  ),
  selectCurrentUserArchivedOrganizationIds: selectOwnOrganizationIdsWith(EntityStatus.ARCHIVED),
};
