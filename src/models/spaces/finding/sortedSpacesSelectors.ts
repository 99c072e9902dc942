import { notificationsDomainSelectors } from "@/models/notifications/domainSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { isProjectGroupOrDirectChatByType, ProjectType } from "@/models/spaces/projects/Project";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { generateConversationId } from "@/store/ids";
import { createValueEqualSelector } from "@/store/selectors";
import { sortSpaces } from "./sortSpaces";
import { spaceSelectors } from "./spaceSelectors";

interface FirstProjectData {
  readonly projectId: string;
  /** The conversation id, where a conversation is to be opened. */
  readonly conversationHash?: string;
  /** Absent for a project that is not known here. */
  readonly projectType: ProjectType | undefined;
}

const selectSortedAvailableVisibleSpacesIds = createValueEqualSelector(
  [
    spaceSelectors.selectAvailableVisibleSpacesIds,
    accessibleProjectsSelectors.selectProjectsData,
    notificationsDomainSelectors.selectChatNotificationSettingsTypeMap,
  ],
  sortSpaces,
);

export const sortedSpacesSelectors = {
  selectSortedAvailableVisibleSpacesIds,
  /** What opens after the start: what the service named, or else the first space of the side menu. */
  selectFirstProjectData: createValueEqualSelector(
    [
      projectsDomainSelectors.selectCurrentFirstProjectId,
      projectsDomainSelectors.selectProjectsDataDomain,
      projectsDomainSelectors.selectProjectsPeople,
      selectSortedAvailableVisibleSpacesIds,
      organizationsSelectors.selectCurrentOrganizationId,
    ],
    (projectId, projects, peopleByProject, [spaceId], organizationId): FirstProjectData | null => {
      const projectType = projects.get(projectId ?? "")?.projectType;
      if (projectId && !isProjectGroupOrDirectChatByType(projectType)) {
        return { projectId, projectType };
      }
      const people = peopleByProject.get(projectId ?? "") ?? [];
      // A conversation whose people are not known has no id to open it by.
      if (projectId && people.length > 0) {
        const conversationHash = generateConversationId(people, organizationId ?? "");
        return { projectId, conversationHash, projectType };
      }
      return spaceId ? { projectId: spaceId, projectType: ProjectType.PROJECT } : null;
    },
  ),
};
