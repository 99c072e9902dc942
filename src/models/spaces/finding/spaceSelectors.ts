import { EntityStatus } from "@/client/entityEnums";
import { usersSelectors, type UserProps } from "@/models/accounts/users/selectors";
import { notificationsDomainSelectors } from "@/models/notifications/domainSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { ProjectType, type Project } from "@/models/spaces/projects/Project";
import { managerRoles } from "@/models/spaces/projects/projectEnums";
import { idsToValues } from "@/models/spaces/projects/tables";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createValueEqualSelector } from "@/store/selectors";
import { sortSpaces } from "./sortSpaces";

const { selectCurrentOrganizationProjectsData, selectProjectsData, selectProjectsPeopleRole } =
  accessibleProjectsSelectors;
const { selectProjectsPeople } = projectsDomainSelectors;
const { selectCurrentUserId } = usersSelectors;
const { selectCurrentOrganizationId } = organizationsSelectors;
const { selectChatNotificationSettingsTypeMap } = notificationsDomainSelectors;

const isSpaceWithStatus = ({ projectType, status }: Project, wanted: EntityStatus) =>
  projectType === ProjectType.PROJECT && status === wanted;

/** Whether the user is a member of each space or conversation, by project id. */
const selectIsMemberByProjectId = createValueEqualSelector(
  [selectProjectsPeople, selectCurrentUserId],
  (peopleByProject, userId) => peopleByProject.map((people) => people.includes(userId ?? "")),
);

const selectAvailableSpacesIds = createValueEqualSelector(
  [selectCurrentOrganizationProjectsData, selectIsMemberByProjectId, selectCurrentOrganizationId],
  (projects, memberships, organizationId): Ids => [
    ...projects
      .filter(
        (project, id) =>
          isSpaceWithStatus(project, EntityStatus.EXISTS) &&
          project.organizationId === organizationId &&
          (!project.isPrivate || memberships.get(id)),
      )
      .keys(),
  ],
);

const selectAvailableVisibleSpacesIds = createValueEqualSelector(
  [selectAvailableSpacesIds, selectIsMemberByProjectId],
  (projectIds, memberships) => projectIds.filter((id) => memberships.get(id)),
);

const selectAvailableInvisibleSpacesIds = createValueEqualSelector(
  [selectAvailableSpacesIds, selectIsMemberByProjectId],
  (projectIds, memberships) => projectIds.filter((id) => !memberships.get(id)),
);

const selectUserArchivedSpaceIds = createValueEqualSelector(
  [selectCurrentOrganizationProjectsData, selectIsMemberByProjectId],
  (projects, memberships): Ids => [
    ...projects
      .filter(
        (project, id) => isSpaceWithStatus(project, EntityStatus.ARCHIVED) && memberships.get(id),
      )
      .keys(),
  ],
);

/**
 * Selectors for the spaces of the current workspace. "Visible" spaces are those that the user has
 * joined, "invisible" spaces those that the user can join.
 */
export const spaceSelectors = {
  selectAvailableSpacesIds,
  selectAvailableVisibleSpacesIds,
  selectAvailableVisibleSpaces: createValueEqualSelector(
    [selectAvailableVisibleSpacesIds, selectProjectsData],
    idsToValues,
  ),
  selectAvailableInvisibleSpacesIds,
  selectAvailableInvisibleSpaces: createValueEqualSelector(
    [selectAvailableInvisibleSpacesIds, selectProjectsData],
    idsToValues,
  ),
  selectUserArchivedSpaceIds,
  /** Archived spaces that the user may restore. */
  selectUserArchivedSpaces: createValueEqualSelector(
    [
      selectUserArchivedSpaceIds,
      selectProjectsData,
      selectProjectsPeopleRole,
      selectCurrentUserId,
      organizationPeopleSelectors.selectIsCurrentUserOrganizationAdmin,
    ],
    (projectIds, projects, rolesByProject, userId, isAdmin) => {
      const isManager = (id: string) =>
        managerRoles.includes(rolesByProject.get(id)?.get(userId ?? "") ?? "");
      return idsToValues(isAdmin ? projectIds : projectIds.filter(isManager), projects);
    },
  ),
  selectUserSharedSpaceIdsWithCurrentUser: createKeyedSelector(
    ["userId"],
    [
      selectCurrentOrganizationProjectsData,
      selectIsMemberByProjectId,
      selectProjectsPeople,
      selectChatNotificationSettingsTypeMap,
      (_state: RootState, { userId }: UserProps) => userId,
    ],
    (projects, memberships, people, notificationLevels, userId) => {
      const shared = projects.filter(
        (project, id) =>
          isSpaceWithStatus(project, EntityStatus.EXISTS) &&
          memberships.get(id) &&
          people.get(id)?.includes(userId ?? ""),
      );
      return sortSpaces([...shared.keys()], projects, notificationLevels);
    },
  ),
};
