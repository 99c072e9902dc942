import { EntityType } from "@/client/entityEnums";
import { notificationsDomainSelectors } from "@/models/notifications/domainSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectPeopleSelectors } from "@/models/spaces/people/projectPeopleSelectors";
import { selectCreationStatus } from "@/models/spaces/projects/creationSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { isProjectGroupOrDirectChatByType, ProjectType } from "@/models/spaces/projects/Project";
import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { generateConversationId } from "@/store/ids";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { createValueEqualSelector } from "@/store/selectors";
import { sortSpaces } from "./sortSpaces";
import { spaceSelectors } from "./spaceSelectors";

interface FirstProjectData {
  readonly projectId: string;
  /** Conversation id. Only set if the project is a conversation. */
  readonly conversationHash?: string;
  /** Undefined if the project is not in the store. */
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

/** Returns false for a space that only the store has, because the service refused to create it. */
const selectWasNotRefused = (state: RootState, projectId: string) =>
  selectCreationStatus(state, { projectId }) !== RequestStatus.FAILURE;

/** Returns the project that the service chose to open first, or undefined if it can't be opened. */
function selectServiceChosenProjectId(state: RootState): string | undefined {
  const projectId = projectsDomainSelectors.selectCurrentFirstProjectId(state);
  const project = { projectId };
  if (!projectId || !projectFieldSelectors.selectProject(state, project)) return projectId;
  const hasLeft =
    !projectPeopleSelectors.selectIsCurrentUserProjectMember(state, project) &&
    requestSelectors.selectContainerAccessLossTimestamp(state, {
      containerType: EntityType.PROJECT_DATA,
      containerId: projectId,
    }) !== undefined;
  const canOpen =
    !hasLeft &&
    accessibleProjectsSelectors.selectHasAccessToProject(state, project) &&
    selectWasNotRefused(state, projectId);
  return canOpen ? projectId : undefined;
}

export const sortedSpacesSelectors = {
  selectSortedAvailableVisibleSpacesIds,
  /** The project to open at start: the service's choice, or else the first space in the menu. */
  selectFirstProjectData: createValueEqualSelector(
    [
      selectServiceChosenProjectId,
      projectsDomainSelectors.selectProjectsDataDomain,
      projectsDomainSelectors.selectProjectsPeople,
      (state: RootState) =>
        selectSortedAvailableVisibleSpacesIds(state).find((id) => selectWasNotRefused(state, id)),
      organizationsSelectors.selectCurrentOrganizationId,
    ],
    (projectId, projects, peopleByProject, spaceId, organizationId): FirstProjectData | null => {
      const projectType = projects.get(projectId ?? "")?.projectType;
      if (projectId && !isProjectGroupOrDirectChatByType(projectType)) {
        return { projectId, projectType };
      }
      const people = peopleByProject.get(projectId ?? "") ?? [];
      // A conversation's id is computed from its members, so they must be loaded to open it.
      if (projectId && people.length > 0) {
        const conversationHash = generateConversationId(people, organizationId ?? "");
        return { projectId, conversationHash, projectType };
      }
      return spaceId ? { projectId: spaceId, projectType: ProjectType.PROJECT } : null;
    },
  ),
};
