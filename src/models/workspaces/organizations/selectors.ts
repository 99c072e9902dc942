/*
 * Reads the workspaces and the people of the current workspace from the state. Small factories do
 * the lookups: one pair finds a workspace by a given or the current id and hands it to a reader,
 * another narrows a table of user values to the current workspace. The exported selectors build on
 * these, so for a workspace or user that is not loaded they yield a fallback or undefined instead
 * of failing.
 */
import { OrderedMap, type Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import type { UserProps } from "@/models/accounts/users/selectors";
import { getInitials } from "@/models/accounts/users/userInitials";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createSelector } from "@/store/selectors";
import type { ValuesByUser } from "./actions";
import type { Organization } from "./Organization";
import { adminRoles, OrganizationPeopleRole } from "./organizationEnums";
import type { OrganizationsState } from "./reducer";

export interface OrganizationProps {
  readonly organizationId: string | null | undefined;
}

const organizationsDomain = (state: RootState): OrganizationsState => state.OrganizationsModel;
const selectAllOrganizationsData = (state: RootState) => state.OrganizationsModel.organizationsData;
const selectCurrentOrganizationId = (state: RootState) =>
  state.OrganizationsModel.currentOrganizationId;

const selectOrganization = (state: RootState, { organizationId }: OrganizationProps) =>
  selectAllOrganizationsData(state).get(organizationId ?? "");

/**
 * The reader also runs when no workspace is found, so it has to cope with undefined and supply the
 * fallback itself.
 */
const createOrganizationSelector =
  <V>(read: (organization: Organization | undefined) => V) =>
  (state: RootState, props: OrganizationProps): V =>
    read(selectOrganization(state, props));
const createCurrentOrganizationSelector =
  <V>(read: (organization: Organization | undefined) => V) =>
  (state: RootState): V =>
    read(selectOrganization(state, { organizationId: selectCurrentOrganizationId(state) }));

const getName = (organization: Organization | undefined) => (organization ? organization.name : "");
const getLogo = (organization: Organization | undefined) => (organization ? organization.logo : "");
/**
 * Uses the first two words of the name: "Acme North Team" passes on "Acme" and "North", while
 * "Acme" alone leaves the second undefined.
 */
const getOrganizationInitials = (organization: Organization | undefined) => {
  const [first, second] = (organization?.name ?? "").split(" ");
  return getInitials(first, second);
};

// Users of the current workspace

const noUserValues: ValuesByUser<never> = OrderedMap();

/**
 * Picks the current workspace's part of a table that is keyed by workspace id and then by user id.
 * Without such a part, the shared empty map is returned, so callers can use get, filter or findKey
 * at once.
 */
const createUserValuesSelector =
  <V>(selectTable: (state: RootState) => Table<string, ValuesByUser<V>>) =>
  (state: RootState): ValuesByUser<V> =>
    selectTable(state).get(selectCurrentOrganizationId(state) ?? "", noUserValues);

const selectOrganizationsPeopleRoleDomain = (state: RootState) =>
  state.OrganizationsModel.organizationsPeopleRole;
const selectOrganizationsPeopleStatusDomain = (state: RootState) =>
  state.OrganizationsModel.organizationPeopleStatus;
const selectUserInOrganizationIdsDomain = (state: RootState) =>
  state.OrganizationsModel.userInOrganizationIds;

/**
 * These three depend on the current workspace. A user's role in another workspace has to be read
 * from the whole table with that workspace's id.
 */
const selectRoles = createUserValuesSelector(selectOrganizationsPeopleRoleDomain);
const selectStatuses = createUserValuesSelector(selectOrganizationsPeopleStatusDomain);
const selectMembershipIds = createUserValuesSelector(selectUserInOrganizationIdsDomain);

const selectUserStatusInCurrentOrganization = (state: RootState, { userId }: UserProps) =>
  selectStatuses(state).get(userId ?? "");
/**
 * Still returns a role for a user who has left, because leaving does not clear the role table. A
 * role is therefore no proof of membership.
 */
const selectUserOrganizationRole = (state: RootState, { userId }: UserProps) =>
  selectRoles(state).get(userId ?? "");

/**
 * The deactivated users and the owner are derived from the value tables, not from
 * organizationsPeople. From the statuses { Bob: "exists", gone: "deleted" },
 * selectDeactivatedUserIds makes ["gone"]. The owner is the first user found with that role, or
 * undefined while no roles are loaded.
 */
export const organizationsSelectors = {
  organizationsDomain,
  selectAllOrganizationsData,
  selectOrganizationsPeople: (state: RootState) => state.OrganizationsModel.organizationsPeople,
  selectCurrentOrganizationId,
  selectOrganizationsPeopleRoleDomain,
  selectOrganizationsPeopleStatusDomain,
  selectUserInOrganizationIdsDomain,
  selectUserInvitationLinks: (state: RootState) => state.OrganizationsModel.userInvitationLinks,
  selectOpenedReactivateUserModalId: (state: RootState) =>
    state.OrganizationsModel.openedReactivateUserModalId,

  selectOrganization,
  selectOrganizationName: createOrganizationSelector(getName),
  selectOrganizationLogo: createOrganizationSelector(getLogo),
  selectOrganizationInitials: createOrganizationSelector(getOrganizationInitials),
  selectAllOrganizationNames: createSelector([selectAllOrganizationsData], (organizations) =>
    organizations.map(({ name }) => name),
  ),

  selectCurrentOrganization: createCurrentOrganizationSelector((organization) => organization),
  selectCurrentOrganizationName: createCurrentOrganizationSelector(getName),
  selectCurrentOrganizationLogo: createCurrentOrganizationSelector(getLogo),
  selectCurrentOrganizationInitials: createCurrentOrganizationSelector(getOrganizationInitials),
  selectCurrentOrganizationStatus: createCurrentOrganizationSelector(
    (organization) => organization?.status ?? "",
  ),
  selectCurrentOrganizationCreatedAt: createCurrentOrganizationSelector(
    (organization) => organization?.createdAt ?? null,
  ),
  selectCurrentOrganizationModifiedAt: createCurrentOrganizationSelector(
    (organization) => organization?.modifiedAt ?? null,
  ),

  selectUsersStatusInCurrentOrganization: selectStatuses,
  selectUserStatusInCurrentOrganization,
  /** A user whose status is not loaded counts as active. */
  selectIsUserActiveInCurrentOrganization: (state: RootState, props: UserProps) =>
    (selectUserStatusInCurrentOrganization(state, props) ?? EntityStatus.EXISTS) ===
    EntityStatus.EXISTS,
  selectDeactivatedUserIds: createSelector([selectStatuses], (statuses): Ids => [
    ...statuses.filter((status) => status === EntityStatus.DELETED).keys(),
  ]),
  /** Includes the roles of deactivated users, despite the name. */
  selectCurrentOrganizationActivePeopleRole: selectRoles,
  selectCurrentOrganizationOwnerId: createSelector([selectRoles], (roles) =>
    roles.findKey((role) => role === OrganizationPeopleRole.OWNER),
  ),
  // The result is the id of the membership, not of the user, such as "m-Bob" for "Bob" in the
  // tests.
  selectCurrentUserInOrganizationIdByUserId: (state: RootState, { userId }: UserProps) =>
    selectMembershipIds(state).get(userId ?? ""),

  selectUserOrganizationRole,
  selectIsUserOrganizationOwner: (state: RootState, props: UserProps) =>
    selectUserOrganizationRole(state, props) === OrganizationPeopleRole.OWNER,
  // Checks against a list, so a change to adminRoles changes the result here, unlike the exact
  // comparisons for owner and guest.
  selectIsUserOrganizationAdmin: (state: RootState, props: UserProps) =>
    adminRoles.includes(selectUserOrganizationRole(state, props) ?? ""),
  selectIsUserOrganizationGuest: (state: RootState, props: UserProps) =>
    selectUserOrganizationRole(state, props) === OrganizationPeopleRole.GUEST,
  // Does not depend on the current workspace, since the links are keyed by user id alone.
  selectUserInvitationLink: (state: RootState, { userId }: UserProps) =>
    state.OrganizationsModel.userInvitationLinks.get(userId ?? ""),
};
