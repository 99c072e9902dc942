import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { RootState } from "@/store/rootState";
import { createValueEqualSelector } from "@/store/selectors";
import type { CreateSpaceState } from "./reducer";

const selectCreateSpaceDomain = (state: RootState): CreateSpaceState => state.CreateSpaceModel;

const createFieldSelector =
  <Name extends keyof CreateSpaceState>(name: Name) =>
  (state: RootState): CreateSpaceState[Name] =>
    selectCreateSpaceDomain(state)[name];

const selectSpaceMembers = createFieldSelector("spaceMembers");

/** Selectors for the data that the user has entered in the form for a new space. */
export const createSpaceSelectors = {
  selectCreateSpaceDomain,
  selectSpaceName: createFieldSelector("spaceName"),
  selectSpacePurpose: createFieldSelector("spacePurpose"),
  selectSpaceColor: createFieldSelector("spaceColor"),
  selectSpaceIsPrivate: createFieldSelector("isPrivate"),
  selectIsCurrentUserFollowingSpace: createFieldSelector("isCurrentUserFollowing"),
  selectSpaceMembers,
  selectSpaceMembersCount: (state: RootState) => selectSpaceMembers(state).length,
  /** Active users of the workspace who have not been added to the new space yet. */
  selectInvitableOrganizationMembers: createValueEqualSelector(
    [
      organizationPeopleSelectors.selectCurrentOrganizationActivePeopleWithoutBot,
      selectSpaceMembers,
    ],
    (userIds, members) => userIds.filter((id) => !members.includes(id)),
  ),
};
