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

const selectTable =
  <Name extends keyof ProjectsState>(name: Name) =>
  (state: RootState): ProjectsState[Name] =>
    selectProjectsDomain(state)[name];

const selectProjectsDataDomain = selectTable("projectsData");
const selectProjectsPeople = selectTable("projectPeople");
const selectFirstProjectDomain = selectTable("firstProjectIds");

const selectField = <Name extends keyof Project>(name: Name) =>
  createValueEqualSelector([selectProjectsDataDomain], (projects) =>
    projects.map((project) => project[name]),
  );

/** Selectors for the complete tables, including spaces that the user may not see. */
export const projectsDomainSelectors = {
  selectProjectsDomain,
  selectProjectsDataDomain,
  selectProjectsPeople,
  selectProjectsPeopleRoleDomain: selectTable("projectPeopleRole"),
  selectProjectOrganizationIds: selectTable("projectOrganizationIds"),
  selectSectionsScrollTopDomain: selectTable("sectionsScrollTop"),
  selectKanbanScrollLeftDomain: selectTable("kanbanScrollLeft"),
  selectProjectsFollowerIds: selectTable("projectFollowerIds"),
  selectProjectsHaveUnreadMessages: selectTable("projectsHaveUnreadMessages"),
  selectIsConversationVisibleDomain: selectTable("isConversationVisible"),
  selectProjectsFileIds: selectTable("projectFileIds"),
  selectProjectNames: selectField("name"),
  selectProjectTypes: selectField("projectType"),
  selectProjectStatuses: selectField("status"),
  selectProjectPeople: (state: RootState, { projectId }: ProjectProps): Ids =>
    selectProjectsPeople(state).get(projectId ?? "", noIds),
  selectFirstProjectDomain,
  selectCurrentFirstProjectId: (state: RootState) =>
    selectFirstProjectDomain(state).get(
      organizationsSelectors.selectCurrentOrganizationId(state) ?? "",
    ),
};
