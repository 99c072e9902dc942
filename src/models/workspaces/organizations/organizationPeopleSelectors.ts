import { EntityStatus } from "@/client/entityEnums";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { compareNames, sortUserIdsByNames } from "@/models/accounts/users/userNames";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector, createValueEqualSelector } from "@/store/selectors";
import { adminRoles, assignableRolesByRole, OrganizationPeopleRole } from "./organizationEnums";
import { organizationsSelectors, type OrganizationProps } from "./selectors";

const { selectCurrentUserId, selectUsersData, selectUsersName } = usersSelectors;
const {
  selectCurrentOrganizationActivePeopleRole: selectRoles,
  selectCurrentOrganizationId,
  selectCurrentOrganizationOwnerId,
  selectOrganizationsPeople,
  selectOrganizationsPeopleRoleDomain,
  selectOrganizationsPeopleStatusDomain,
  selectUserOrganizationRole,
  selectUsersStatusInCurrentOrganization,
} = organizationsSelectors;

// Users of the current workspace. Lists without `Sorted` in their name have the service's order.

const noUserIds: Ids = [];

const selectCurrentOrganizationUserIds = (state: RootState) =>
  selectOrganizationsPeople(state).get(selectCurrentOrganizationId(state) ?? "", noUserIds);

const selectCurrentOrganizationActivePeople = createSelector(
  [selectCurrentOrganizationUserIds, selectUsersStatusInCurrentOrganization],
  (userIds, statuses) => userIds.filter((id) => statuses.get(id) !== EntityStatus.DELETED),
);

/** Leaves out bots, and users whose data is not loaded. */
const selectCurrentOrganizationActivePeopleWithoutBot = createValueEqualSelector(
  [selectCurrentOrganizationActivePeople, selectUsersData],
  (userIds, users) => userIds.filter((id) => users.get(id)?.isBot === false),
);

const selectCurrentOrganizationActiveGuestUserIds = createSelector(
  [selectCurrentOrganizationActivePeopleWithoutBot, selectRoles],
  (userIds, roles) => userIds.filter((id) => roles.get(id) === OrganizationPeopleRole.GUEST),
);

const selectCurrentOrganizationMemberUserIds = createSelector(
  [selectCurrentOrganizationActivePeopleWithoutBot, selectRoles],
  (userIds, roles) => userIds.filter((id) => roles.get(id) !== OrganizationPeopleRole.GUEST),
);

const roleRanks: Readonly<Record<OrganizationPeopleRole, number>> = {
  owner: 1,
  admin: 2,
  member: 3,
  guest: 3,
};

const selectCurrentUserOrganizationRole = (
  state: RootState,
  { organizationId }: OrganizationProps,
) =>
  selectOrganizationsPeopleRoleDomain(state)
    .get(organizationId ?? "")
    ?.get(selectCurrentUserId(state) ?? "");

const selectCurrentUserCurrentOrganizationRole = (state: RootState) =>
  selectCurrentUserOrganizationRole(state, { organizationId: selectCurrentOrganizationId(state) });

export const organizationPeopleSelectors = {
  selectCurrentOrganizationUserIds,
  selectCurrentOrganizationActivePeople,
  selectCurrentOrganizationActivePeopleWithoutBot,
  selectCurrentOrganizationActivePeopleWithoutBotCount: (state: RootState) =>
    selectCurrentOrganizationActivePeopleWithoutBot(state).length,
  selectCurrentOrganizationActiveGuestUserIds,
  selectCurrentOrganizationActiveGuestUserIdsSorted: createSelector(
    [selectCurrentOrganizationActiveGuestUserIds, selectUsersName],
    sortUserIdsByNames,
  ),
  /** Includes deactivated guests, and guests whose data is not loaded. */
  selectCurrentOrganizationAllGuestUserIds: createSelector(
    [selectCurrentOrganizationUserIds, selectRoles],
    (userIds, roles) => userIds.filter((id) => roles.get(id) === OrganizationPeopleRole.GUEST),
  ),
  selectCurrentOrganizationMemberUserIds,
  selectCurrentOrganizationMemberUserIdsSortedAlphabetically: createSelector(
    [selectCurrentOrganizationMemberUserIds, selectUsersName],
    sortUserIdsByNames,
  ),
  /** The signed-in user comes first, then the owner, the administrators, and all other members. */
  selectCurrentOrganizationMemberUserIdsSortedByRole: createSelector(
    [selectCurrentOrganizationMemberUserIds, selectUsersName, selectRoles, selectCurrentUserId],
    (userIds, names, roles, currentUserId): Ids => {
      const rankOf = (id: string) =>
        id === currentUserId ? 0 : roleRanks[roles.get(id) ?? OrganizationPeopleRole.MEMBER];
      return [...userIds].sort(
        (a, b) => rankOf(a) - rankOf(b) || compareNames(names.get(a), names.get(b)),
      );
    },
  ),
  /**
   * Includes the email addresses of deactivated users, because these users can't be invited either.
   */
  selectCurrentOrganizationActivePeopleEmails: createValueEqualSelector(
    [selectCurrentOrganizationUserIds, selectUsersData],
    (userIds, users) => userIds.flatMap((id) => users.get(id)?.email ?? []),
  ),
  /** Ignores users who are only in other workspaces, because they can still be invited. */
  selectKnownUserByEmail: (state: RootState, { email }: { readonly email: string }) => {
    const people = selectOrganizationsPeople(state);
    const own = selectCurrentOrganizationUserIds(state);
    return selectUsersData(state).find(
      (user) =>
        user.email?.toLowerCase() === email.toLowerCase() &&
        (own.includes(user.id) || !people.some((userIds) => userIds.includes(user.id))),
    );
  },
  selectOrganizationOwnerEmail: (state: RootState) =>
    usersSelectors.selectUser(state, { userId: selectCurrentOrganizationOwnerId(state) })?.email,

  selectCurrentUserOrganizationRole,
  selectCurrentUserCurrentOrganizationRole,
  selectCurrentUserOrganizationRoles: createSelector(
    [selectOrganizationsPeopleRoleDomain, selectCurrentUserId],
    (rolesByOrganization, userId) => rolesByOrganization.map((roles) => roles.get(userId ?? "")),
  ),
  selectIsCurrentUserCurrentOrganizationOwner: (state: RootState) =>
    selectCurrentUserCurrentOrganizationRole(state) === OrganizationPeopleRole.OWNER,
  selectIsCurrentUserOrganizationOwner: (state: RootState, props: OrganizationProps) =>
    selectCurrentUserOrganizationRole(state, props) === OrganizationPeopleRole.OWNER,
  selectIsCurrentUserOrganizationAdmin: (state: RootState) =>
    adminRoles.includes(selectCurrentUserCurrentOrganizationRole(state) ?? ""),
  selectIsCurrentUserOrganizationGuest: (state: RootState) =>
    selectCurrentUserCurrentOrganizationRole(state) === OrganizationPeopleRole.GUEST,
  selectCurrentUserInOrganizationId: (state: RootState) =>
    organizationsSelectors.selectCurrentUserInOrganizationIdByUserId(state, {
      userId: selectCurrentUserId(state),
    }),
  selectCurrentUserStatusInCurrentOrganization: (state: RootState) =>
    organizationsSelectors.selectUserStatusInCurrentOrganization(state, {
      userId: selectCurrentUserId(state),
    }),
  selectCurrentUserStatusByOrganizationId: createValueEqualSelector(
    [selectOrganizationsPeopleStatusDomain, selectCurrentUserId],
    (statusesByOrganization, userId) =>
      statusesByOrganization
        .map((statuses) => statuses.get(userId ?? ""))
        .filter((status) => status !== undefined),
  ),

  /** Roles that the signed-in user can give to the user with this id. */
  selectAvailableUserRoles: createKeyedSelector(
    ["userId"],
    [selectUserOrganizationRole, selectCurrentUserCurrentOrganizationRole],
    (role, ownRole) =>
      role === OrganizationPeopleRole.OWNER || !ownRole
        ? []
        : assignableRolesByRole[ownRole].filter((assignable) => assignable !== role),
  ),
};
