import { picturesOf } from "@/models/chat/files/newestFirst";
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

const ofProject =
  <V>(read: (project: Project | undefined) => V) =>
  (state: RootState, props: ProjectProps): V =>
    read(selectProject(state, props));

const onboardingNames: readonly unknown[] = ["Onboarding", "Wprowadzenie"];

/** Selectors for one space or conversation, even if the user may not see it. */
export const projectFieldSelectors = {
  selectProject,
  selectIsProjectWithIdExist: ofProject((project) => project !== undefined),
  selectProjectName: ofProject((project) => project?.name ?? ""),
  selectProjectDescription: ofProject((project) => project?.description ?? ""),
  selectProjectStatus: ofProject((project) => project?.status ?? null),
  selectProjectType: ofProject((project) => project?.projectType ?? null),
  selectProjectColor: ofProject(
    (project) =>
      (project?.projectType === ProjectType.PROJECT && project.color) || CONVERSATION_COLOR,
  ),
  selectProjectIsPrivate: ofProject((project) => project?.isPrivate ?? false),
  selectProjectIsGroupOrDirectChat: ofProject(isProjectGroupOrDirectChat),
  selectProjectIsGroupChat: ofProject(isProjectGroupChat),
  selectProjectIsDirectChat: ofProject(isProjectDirectChat),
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
    (fileIds = [], files) => picturesOf(fileIds, files),
  ),
  /** Whether this is the introductory space that every new workspace contains. */
  selectIsProjectOnboarding: ofProject(
    (project) => !!project?.autoJoin && onboardingNames.includes(project.name),
  ),
};
