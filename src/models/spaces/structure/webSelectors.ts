import { Map as Table } from "immutable";
import { sortIdsByOrder } from "@/models/cards/orderValues";
import { unreadSelectors } from "@/models/notifications/unreadSelectors";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import { spaceSelectors } from "@/models/spaces/finding/spaceSelectors";
import { viewStateSelectors } from "@/models/spaces/projects/viewStateSelectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { Ids } from "@/store/lists";
import { createKeyedSelector, createValueEqualSelector } from "@/store/selectors";
import type { WebState } from "@/store/webState";
import type { ProjectOrders } from "./actions";

interface GroupProps {
  readonly groupId: string;
}

const noOrderValues: ProjectOrders = Table();

const selectPersonalProjectStructureDomain = (state: WebState) =>
  state.PersonalProjectStructureModel;
const selectProjectGroupsData = (state: WebState) =>
  selectPersonalProjectStructureDomain(state).groupsData;
const selectProjectOrderByGroupIdDomain = (state: WebState) =>
  selectPersonalProjectStructureDomain(state).projectOrderByGroupId;
const selectProjectOrderWithoutGroupDomain = (state: WebState) =>
  selectPersonalProjectStructureDomain(state).projectOrderWithoutGroup;

const selectProjectGroup = (state: WebState, { groupId }: GroupProps) =>
  selectProjectGroupsData(state).get(groupId);

const selectCurrentUserGroupsData = createValueEqualSelector(
  [selectProjectGroupsData, organizationPeopleSelectors.selectCurrentUserInOrganizationId],
  (groups, membershipId) =>
    groups.filter(({ userInOrganizationId }) => userInOrganizationId === membershipId),
);
const selectProjectGroupOrders = createValueEqualSelector([selectCurrentUserGroupsData], (groups) =>
  groups.map(({ order }) => order ?? null),
);

const selectProjectOrdersByGroupId = (state: WebState, { groupId }: GroupProps) =>
  selectProjectOrderByGroupIdDomain(state).get(groupId, noOrderValues);

const selectProjectIdsInGroups = createValueEqualSelector(
  [selectProjectOrderByGroupIdDomain],
  (groups): Ids => [...groups.values()].flatMap((orders) => [...orders.keys()]),
);

const selectOrderedProjectIdsByGroupId = createKeyedSelector(
  ["groupId"],
  [selectProjectOrdersByGroupId, spaceSelectors.selectAvailableVisibleSpacesIds],
  (orders, visibleIds) => sortIdsByOrder(orders).filter((id) => visibleIds.includes(id)),
);

export const personalProjectStructureSelectors = {
  selectPersonalProjectStructureDomain,
  selectProjectGroupsData,
  selectProjectOrderByGroupIdDomain,
  selectProjectOrderWithoutGroupDomain,

  selectProjectGroup,
  selectProjectGroupName: (state: WebState, props: GroupProps) =>
    selectProjectGroup(state, props)?.name,
  selectProjectGroupIsExpanded: (state: WebState, props: GroupProps) =>
    selectProjectGroup(state, props)?.isExpanded,
  selectProjectGroupWasJustCreated: (state: WebState, props: GroupProps) =>
    selectProjectGroup(state, props)?.wasJustCreated,

  selectCurrentUserGroupsData,
  selectCurrentOrganizationProjectGroupIds: createValueEqualSelector(
    [selectCurrentUserGroupsData],
    (groups): Ids => [...groups.keys()],
  ),
  selectSortedProjectGroupIds: createValueEqualSelector([selectProjectGroupOrders], sortIdsByOrder),
  selectProjectGroupOrders,
  selectProjectGroupNames: createValueEqualSelector([selectCurrentUserGroupsData], (groups) =>
    [...groups.values()].map(({ name }) => name),
  ),

  selectProjectOrdersByGroupId,
  selectGrouplessProjectOrder: (state: WebState, { projectId }: { readonly projectId: string }) =>
    selectProjectOrderWithoutGroupDomain(state).get(projectId),
  selectProjectIdsInGroups,
  selectOrderedProjectIdsByGroupId,
  /** Spaces in no group. Spaces that the user has not sorted yet come first. */
  selectUngroupedSpaceIds: createValueEqualSelector(
    [
      sortedSpacesSelectors.selectSortedAvailableVisibleSpacesIds,
      selectProjectIdsInGroups,
      selectProjectOrderWithoutGroupDomain,
    ],
    (spaceIds, idsInGroups, orders): Ids => [
      ...spaceIds.filter((id) => !idsInGroups.includes(id) && !orders.has(id)),
      ...sortIdsByOrder(orders).filter((id) => spaceIds.includes(id)),
    ],
  ),

  selectGroupHasUnreadMessages: (state: WebState, props: GroupProps) =>
    selectOrderedProjectIdsByGroupId(state, props).some(
      (id) =>
        viewStateSelectors.selectProjectHasUnreadMessages(state, { projectId: id }) === true &&
        !unreadSelectors.selectIsChatMuted(state, { objectId: id }),
    ),
  selectProjectGroupUnreadMessagesCount: (state: WebState, props: GroupProps) =>
    selectOrderedProjectIdsByGroupId(state, props).reduce(
      (sum, projectId) =>
        sum + unreadSelectors.selectProjectUnreadMessagesCount(state, { projectId }),
      0,
    ),
};
