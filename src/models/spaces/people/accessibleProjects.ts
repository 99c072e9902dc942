import { usersSelectors } from "@/models/accounts/users/selectors";
import {
  projectsDomainSelectors,
  type ProjectProps,
} from "@/models/spaces/projects/domainSelectors";
import {
  isProjectGroupChat,
  isProjectGroupOrDirectChat,
  type Project,
} from "@/models/spaces/projects/Project";
import { filterImmutableObjectByKeys } from "@/models/spaces/projects/tables";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { RootState } from "@/store/rootState";
import { createSelector, createValueEqualSelector } from "@/store/selectors";
import { getCurrentUserAccessibleProjectIds } from "./projectAccessRules";

const { selectProjectsDataDomain, selectProjectsPeople, selectProjectsPeopleRoleDomain } =
  projectsDomainSelectors;

/** Ids of the spaces and conversations that the user may see. Views show only their content. */
export const selectCurrentUserAccessibleProjectIds = createValueEqualSelector(
  [
    usersSelectors.selectCurrentUserId,
    selectProjectsDataDomain,
    selectProjectsPeopleRoleDomain,
    organizationPeopleSelectors.selectCurrentUserCurrentOrganizationRole,
  ],
  getCurrentUserAccessibleProjectIds,
);

const selectProjectsData = createSelector(
  [selectProjectsDataDomain, selectCurrentUserAccessibleProjectIds],
  filterImmutableObjectByKeys,
);

/** The user's visible conversations. Selectors that use them don't run again when spaces change. */
export const selectConversationsData = createValueEqualSelector([selectProjectsData], (projects) =>
  projects.filter(isProjectGroupOrDirectChat),
);

const selectHasAccessToProject = (state: RootState, { projectId }: ProjectProps) =>
  selectProjectsData(state).has(projectId ?? "");

const createFieldSelector = <Name extends keyof Project>(name: Name) =>
  createValueEqualSelector([selectProjectsData], (projects) =>
    projects.map((project) => project[name]),
  );

/** Selectors for the spaces and conversations that the user may see. */
export const accessibleProjectsSelectors = {
  selectProjectsData,
  selectProjectsPeopleRole: createSelector(
    [selectProjectsPeopleRoleDomain, selectCurrentUserAccessibleProjectIds],
    filterImmutableObjectByKeys,
  ),
  selectProjectsTypes: createFieldSelector("projectType"),
  selectProjectIds: selectCurrentUserAccessibleProjectIds,
  selectProjectsName: createFieldSelector("name"),
  selectProjectsColor: createFieldSelector("color"),
  selectConversationsPeople: createValueEqualSelector(
    [selectConversationsData, selectProjectsPeople],
    (conversations, people) => conversations.map((_conversation, id) => people.get(id)),
  ),
  selectGroupConversationsPeople: createValueEqualSelector(
    [selectConversationsData, selectProjectsPeople],
    (conversations, people) =>
      people.filter((_ids, id) => isProjectGroupChat(conversations.get(id))),
  ),
  selectCurrentOrganizationProjectsData: createSelector(
    [
      selectProjectsData,
      projectsDomainSelectors.selectProjectOrganizationIds,
      organizationsSelectors.selectCurrentOrganizationId,
    ],
    (projects, organizationIds, organizationId) =>
      projects.filter((_project, id) => organizationIds.get(id) === organizationId),
  ),
  selectIsProjectExist: selectHasAccessToProject,
  selectHasAccessToProject,
};
