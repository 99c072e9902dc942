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

// The people of the current workspace, in its order where they are not sorted

const nobody: Ids = [];

const selectCurrentOrganizationUserIds = (state: RootState) =>
  selectOrganizationsPeople(state).get(selectCurrentOrganizationId(state) ?? "", nobody);

const selectCurrentOrganizationActivePeople = createSelector(
  [selectCurrentOrganizationUserIds, selectUsersStatusInCurrentOrganization],
  (userIds, statuses) => userIds.filter((id) => statuses.get(id) !== EntityStatus.DELETED),
);

/** Of whom the phone holds no record is left out, too. */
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

const rankByRole: Readonly<Record<OrganizationPeopleRole, number>> = {
  owner: 1,
  admin: 2,
  member: 3,
  guest: 3,
};

// The signed-in person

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
  /** Deactivated guests, too, and those of whom the phone holds no record. */
  selectCurrentOrganizationAllGuestUserIds: createSelector(
    [selectCurrentOrganizationUserIds, selectRoles],
    (userIds, roles) => userIds.filter((id) => roles.get(id) === OrganizationPeopleRole.GUEST),
  ),
  selectCurrentOrganizationMemberUserIds,
  selectCurrentOrganizationMemberUserIdsSortedAlphabetically: createSelector(
    [selectCurrentOrganizationMemberUserIds, selectUsersName],
    sortUserIdsByNames,
  ),
  /** First the signed-in person, then the owner, the administrators and the others. */
  selectCurrentOrganizationMemberUserIdsSortedByRole: createSelector(
    [selectCurrentOrganizationMemberUserIds, selectUsersName, selectRoles, selectCurrentUserId],
    (userIds, names, roles, currentUserId): Ids => {
      const rankOf = (id: string) =>
        id === currentUserId ? 0 : rankByRole[roles.get(id) ?? OrganizationPeopleRole.MEMBER];
      return [...userIds].sort(
        (a, b) => rankOf(a) - rankOf(b) || compareNames(names.get(a), names.get(b)),
      );
    },
  ),
  /** Deactivated people's addresses, too: whoever invites one learns that it is taken. */
  selectCurrentOrganizationActivePeopleEmails: createValueEqualSelector(
    [selectCurrentOrganizationUserIds, selectUsersData],
    (userIds, users) => userIds.flatMap((id) => users.get(id)?.email ?? []),
  ),
  /**
   * Whom the phone knows by an address. It also remembers people of other workspaces: whoever is
   * listed only there can still be invited here.
   */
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

  /** The roles that the signed-in person may give to somebody. */
  selectAvailableUserRoles: createKeyedSelector(
    ["userId"],
    [selectUserOrganizationRole, selectCurrentUserCurrentOrganizationRole],
    (role, ownRole) =>
      role === OrganizationPeopleRole.OWNER || !ownRole
        ? []
        : assignableRolesByRole[ownRole].filter((assignable) => assignable !== role),
  ),
};
