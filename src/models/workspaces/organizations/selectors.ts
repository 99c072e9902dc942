import { OrderedMap, type Map as Table } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import type { UserProps } from "@/models/accounts/users/selectors";
import { getInitials } from "@/models/accounts/users/userInitials";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createSelector } from "@/store/selectors";
import type { PeopleTable } from "./actions";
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

const ofOrganization =
  <V>(read: (organization: Organization | undefined) => V) =>
  (state: RootState, props: OrganizationProps): V =>
    read(selectOrganization(state, props));
const ofCurrentOrganization =
  <V>(read: (organization: Organization | undefined) => V) =>
  (state: RootState): V =>
    read(selectOrganization(state, { organizationId: selectCurrentOrganizationId(state) }));

const nameOf = (organization: Organization | undefined) => (organization ? organization.name : "");
const logoOf = (organization: Organization | undefined) => (organization ? organization.logo : "");
const initialsOf = (organization: Organization | undefined) => {
  const [first, second] = (organization?.name ?? "").split(" ");
  return getInitials(first, second);
};

// Users of the current workspace

const nobody: PeopleTable<never> = OrderedMap();

const ofCurrentPeople =
  <V>(selectTable: (state: RootState) => Table<string, PeopleTable<V>>) =>
  (state: RootState): PeopleTable<V> =>
    selectTable(state).get(selectCurrentOrganizationId(state) ?? "", nobody);

const selectOrganizationsPeopleRoleDomain = (state: RootState) =>
  state.OrganizationsModel.organizationsPeopleRole;
const selectOrganizationsPeopleStatusDomain = (state: RootState) =>
  state.OrganizationsModel.organizationPeopleStatus;
const selectUserInOrganizationIdsDomain = (state: RootState) =>
  state.OrganizationsModel.userInOrganizationIds;

const selectRoles = ofCurrentPeople(selectOrganizationsPeopleRoleDomain);
const selectStatuses = ofCurrentPeople(selectOrganizationsPeopleStatusDomain);
const selectMembershipIds = ofCurrentPeople(selectUserInOrganizationIdsDomain);

const selectUserStatusInCurrentOrganization = (state: RootState, { userId }: UserProps) =>
  selectStatuses(state).get(userId ?? "");
const selectUserOrganizationRole = (state: RootState, { userId }: UserProps) =>
  selectRoles(state).get(userId ?? "");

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
  selectOrganizationName: ofOrganization(nameOf),
  selectOrganizationLogo: ofOrganization(logoOf),
  selectOrganizationInitials: ofOrganization(initialsOf),
  selectAllOrganizationNames: createSelector([selectAllOrganizationsData], (organizations) =>
    organizations.map(({ name }) => name),
  ),

  selectCurrentOrganization: ofCurrentOrganization((organization) => organization),
  selectCurrentOrganizationName: ofCurrentOrganization(nameOf),
  selectCurrentOrganizationLogo: ofCurrentOrganization(logoOf),
  selectCurrentOrganizationInitials: ofCurrentOrganization(initialsOf),
  selectCurrentOrganizationStatus: ofCurrentOrganization(
    (organization) => organization?.status ?? "",
  ),
  selectCurrentOrganizationCreatedAt: ofCurrentOrganization(
    (organization) => organization?.createdAt ?? null,
  ),
  selectCurrentOrganizationModifiedAt: ofCurrentOrganization(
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
  selectCurrentUserInOrganizationIdByUserId: (state: RootState, { userId }: UserProps) =>
    selectMembershipIds(state).get(userId ?? ""),

  selectUserOrganizationRole,
  selectIsUserOrganizationOwner: (state: RootState, props: UserProps) =>
    selectUserOrganizationRole(state, props) === OrganizationPeopleRole.OWNER,
  selectIsUserOrganizationAdmin: (state: RootState, props: UserProps) =>
    adminRoles.includes(selectUserOrganizationRole(state, props) ?? ""),
  selectIsUserOrganizationGuest: (state: RootState, props: UserProps) =>
    selectUserOrganizationRole(state, props) === OrganizationPeopleRole.GUEST,
  selectUserInvitationLink: (state: RootState, { userId }: UserProps) =>
    state.OrganizationsModel.userInvitationLinks.get(userId ?? ""),
};
