import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createValueEqualSelector } from "@/store/selectors";
import type { Project } from "./Project";
import type { ProjectsState } from "./reducer";

export interface ProjectProps {
  readonly projectId: string | null | undefined;
}

const noIds: Ids = [];

const selectProjectsDomain = (state: RootState): ProjectsState => state.ProjectsModel;

const createTableSelector =
  <Name extends keyof ProjectsState>(name: Name) =>
  (state: RootState): ProjectsState[Name] =>
    selectProjectsDomain(state)[name];

const selectProjectsDataDomain = createTableSelector("projectsData");
const selectProjectsPeople = createTableSelector("projectPeople");
const selectFirstProjectDomain = createTableSelector("firstProjectIds");

const createFieldSelector = <Name extends keyof Project>(name: Name) =>
  createValueEqualSelector([selectProjectsDataDomain], (projects) =>
    projects.map((project) => project[name]),
  );

/** Selectors for the tables of this domain, which include spaces that the user may not see. */
export const projectsDomainSelectors = {
  selectProjectsDomain,
  selectProjectsDataDomain,
  selectProjectsPeople,
  selectProjectsPeopleRoleDomain: createTableSelector("projectPeopleRole"),
  selectProjectOrganizationIds: createTableSelector("projectOrganizationIds"),
  selectSectionsScrollTopDomain: createTableSelector("sectionsScrollTop"),
  selectKanbanScrollLeftDomain: createTableSelector("kanbanScrollLeft"),
  selectProjectsFollowerIds: createTableSelector("projectFollowerIds"),
  selectProjectsHaveUnreadMessages: createTableSelector("projectsHaveUnreadMessages"),
  selectIsConversationVisibleDomain: createTableSelector("isConversationVisible"),
  selectProjectsFileIds: createTableSelector("projectFileIds"),
  selectProjectNames: createFieldSelector("name"),
  selectProjectTypes: createFieldSelector("projectType"),
  selectProjectStatuses: createFieldSelector("status"),
  selectProjectPeople: (state: RootState, { projectId }: ProjectProps): Ids =>
    selectProjectsPeople(state).get(projectId ?? "", noIds),
  selectFirstProjectDomain,
  selectCurrentFirstProjectId: (state: RootState) =>
    selectFirstProjectDomain(state).get(
      organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
    ),
};
