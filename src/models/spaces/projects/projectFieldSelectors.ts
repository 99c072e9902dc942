import { getImageIdsNewestFirst } from "@/models/chat/files/sortNewestFirst";
import { filesSelectors } from "@/models/chat/files/selectors";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { projectsDomainSelectors, type ProjectProps } from "./domainSelectors";
import {
  isProjectDirectChat,
  isProjectGroupChat,
  isProjectGroupOrDirectChat,
  ProjectType,
  type Project,
} from "./Project";
import { CONVERSATION_COLOR } from "./ProjectColors";

const { selectProjectPeople, selectProjectsDataDomain, selectProjectsFileIds } =
  projectsDomainSelectors;

const selectProject = (state: RootState, { projectId }: ProjectProps): Project | undefined =>
  selectProjectsDataDomain(state).get(projectId ?? "");

const createProjectSelector =
  <V>(read: (project: Project | undefined) => V) =>
  (state: RootState, props: ProjectProps): V =>
    read(selectProject(state, props));

const onboardingSpaceNames: readonly unknown[] = ["Onboarding", "Wprowadzenie"];

/** Selectors for a single space or conversation. They also work if the user may not see it. */
export const projectFieldSelectors = {
  selectProject,
  selectIsProjectWithIdExist: createProjectSelector((project) => project !== undefined),
  selectProjectName: createProjectSelector((project) => project?.name ?? ""),
  selectProjectDescription: createProjectSelector((project) => project?.description ?? ""),
  selectProjectStatus: createProjectSelector((project) => project?.status ?? null),
  selectProjectType: createProjectSelector((project) => project?.projectType ?? null),
  selectProjectColor: createProjectSelector(
    (project) =>
      (project?.projectType === ProjectType.PROJECT && project.color) || CONVERSATION_COLOR,
  ),
  selectProjectIsPrivate: createProjectSelector((project) => project?.isPrivate ?? false),
  selectProjectIsGroupOrDirectChat: createProjectSelector(isProjectGroupOrDirectChat),
  selectProjectIsGroupChat: createProjectSelector(isProjectGroupChat),
  selectProjectIsDirectChat: createProjectSelector(isProjectDirectChat),
  selectProjectIsOneToOneConversation: (state: RootState, props: ProjectProps) =>
    isProjectDirectChat(selectProject(state, props)) &&
    selectProjectPeople(state, props).length <= 2,
  /** Ids of the images in the chat of the project, newest first. */
  selectProjectFileIds: createKeyedSelector(
    ["projectId"],
    [
      (state: RootState, { projectId }: ProjectProps) =>
        selectProjectsFileIds(state).get(projectId ?? ""),
      filesSelectors.selectFilesData,
    ],
    (fileIds = [], files) => getImageIdsNewestFirst(fileIds, files),
  ),
  /** Whether this is the introductory space that every new workspace contains. */
  selectIsProjectOnboarding: createProjectSelector(
    (project) => !!project?.autoJoin && onboardingSpaceNames.includes(project.name),
  ),
};
