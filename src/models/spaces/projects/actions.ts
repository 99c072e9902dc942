import { OrderedMap, Map as Table } from "immutable";
import type { EntityStatus } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { Query } from "@/client/formatUrl";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { defineRecord, entitiesOf, field, flag, listOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { Project } from "./Project";
import type { ProjectPeopleRole } from "./projectEnums";

/** From each of a space's people to the role there. */
export type PeopleRoles = Table<string, string>;

interface CreatedProject {
  readonly projectId: string;
  readonly project: Project;
  readonly projectPeople: Ids;
  readonly projectPeopleRole: PeopleRoles;
  readonly projectFollowerIds?: Ids;
  readonly organizationId: string;
}

/** What an answer tells of a workspace's spaces and conversations. */
interface OrganizationProjects {
  /** In the order of the answer, which lists show. */
  readonly projectsData: OrderedMap<string, Project>;
  readonly organizationIdByProjectId: Table<string, string>;
  readonly projectPeople?: Table<string, Ids>;
  readonly projectPeopleRole?: Table<string, PeopleRoles>;
  readonly projectsHaveUnreadMessages?: Table<string, boolean>;
  /** For the extensions domain. */
  readonly customFields?: Table<string, unknown>;
}

/** What can be changed of a space. The app itself knows nothing of its dates. */
export type ProjectChanges = Partial<Project> & {
  readonly startDate?: number | null;
  readonly dueDate?: number | null;
};

const ProjectPerson = defineRecord({ userId: field(text), role: field(text) });
export const ConversationSetting = defineRecord({
  conversationHash: field(text),
  isVisible: field(flag),
});

/** What the feed tells of a person, or the phone before it. */
type PersonActivity = Pick<EntityActivity, "entityId" | "body">;

const readPerson = ({ entityId, body }: PersonActivity) => ({
  projectId: entityId,
  ...ProjectPerson.read(body),
});

const setPeople = (projectId: string, userIds: Ids) => ({ projectId, projectPeople: userIds });
const setRoles = (projectId: string, roles: PeopleRoles) => ({
  projectId,
  projectPeopleRole: roles,
});

const getConversationSettingsType = "ProjectsModelonGetConversationSettings";

const actions = defineActions("ProjectsModel", {
  // Fetching, creating and changing spaces

  /** `isQuiet` where nobody has asked for the space: it may be none of the person's. */
  onFetchProject: (projectId: string, queryParams: Query = {}, isQuiet = false) => ({
    projectId,
    queryParams,
    isQuiet,
  }),
  onFetchProjectSuccess: (
    project: Project,
    peopleIds?: Ids | null,
    peopleRole?: PeopleRoles | null,
  ) => ({ project, peopleIds, peopleRole }),
  onProjectCreate: (
    projectFields: Partial<Project>,
    projectPeople?: Ids,
    isConversation: boolean = false,
  ) => ({ projectFields, projectPeople, isConversation }),
  onProjectCreateSuccess: (result: ActionResult<CreatedProject>) => result,
  onProjectUpdate: (
    projectId: string,
    projectFields: ProjectChanges = {},
    ignoreDebounce: boolean = false,
  ) => ({ projectId, projectFields, ignoreDebounce }),
  onProjectUpdateSuccess: (
    result: ActionResult<{ readonly projectId: string; readonly project: Partial<Project> }>,
  ) => result,
  onNameUpdate: (projectId: string, name: string) => ({ projectId, name }),
  onStatusUpdate: (projectId: string, status: EntityStatus, ignoreDebounce: boolean = false) => ({
    projectId,
    status,
    ignoreDebounce,
  }),
  onDescriptionUpdate: (projectId: string, description: string) => ({ projectId, description }),
  onColorUpdate: (projectId: string, color: string) => ({ projectId, color }),
  onUpdateProjectPrivacy: (projectId: string, isPrivate: boolean) => ({ projectId, isPrivate }),
  onCopySpace: (projectId: string, name: string) => ({ projectId, name }),

  // People and followers, as the person changes them

  onMemberAdd: (projectId: string, userId: string, role: ProjectPeopleRole) => ({
    projectId,
    userId,
    role,
  }),
  onMemberUpdate: (projectId: string, userId: string, role: ProjectPeopleRole) => ({
    projectId,
    userId,
    role,
  }),
  onMemberRemove: (projectId: string, userId: string) => ({ projectId, userId }),
  onAddUsersToProject: (projectId: string, userIds: Ids) => ({ projectId, userIds }),
  onCreateUserAndAddToSubscribers: (
    projectId: string,
    email: string,
    role: ProjectPeopleRole,
    userId?: string,
  ) => ({ projectId, email, role, userId }),
  onRemoveGuestFromAllSpaces: (userId: string) => ({ userId }),
  onFollowerAdd: (projectId: string, userId: string) => ({ projectId, userId }),
  onFollowerRemove: (projectId: string, userId: string) => ({ projectId, userId }),
  /** Who still follows the lists and cards of the space. */
  onFollowerRemoveSuccess: (
    result: ActionResult<{
      readonly listsFollowerIds: Table<string, Ids>;
      readonly tasksFollowerIds: Table<string, Ids>;
    }>,
  ) => result,

  // People and followers, as the service tells them

  onCreateProjectPeopleIds: setPeople,
  onUpdateProjectPeopleIds: setPeople,
  onBatchProjectsPeopleIds: (projectPeople: Table<string, Ids>) => ({ projectPeople }),
  onCreateProjectPeopleRole: setRoles,
  onUpdateProjectPeopleRole: setRoles,
  onBatchProjectsPeopleRole: (projectPeopleRole: Table<string, PeopleRoles>) => ({
    projectPeopleRole,
  }),
  onUpdateProjectPeopleSuccess: (
    projectId: string,
    projectPeopleIds: Ids,
    projectPeopleRole: PeopleRoles,
  ) => ({ projectId, projectPeopleIds, projectPeopleRole }),
  onUpdateProjectPeople: ({ entityId, body }: EntityActivity) => {
    const people = listOf(ProjectPerson.read)(body);
    return {
      projectId: entityId,
      projectPeopleIds: people?.flatMap(({ userId }) => userId ?? []),
      projectPeopleRole:
        people &&
        Table(people.flatMap(({ userId, role }) => (userId && role ? [[userId, role]] : []))),
    };
  },
  onAddProjectPerson: readPerson,
  onUpdateProjectPerson: readPerson,
  onRemoveProjectPerson: readPerson,
  onUpdateProjectFollowerIds: (projectId: string, userIds: Ids) => ({
    projectId,
    projectFollowerIds: userIds,
  }),
  onAddProjectFollower: readPerson,
  onRemoveProjectFollower: readPerson,

  // Spaces and conversations, as the service tells them

  onBatchProjects: (bodies: unknown) => {
    const projects = entitiesOf(bodies).map(Project.from);
    return {
      projectsData: OrderedMap(projects.map((project) => [project.id, project])),
      projectOrganizationIds: Table(
        projects.flatMap(({ id, organizationId }) =>
          organizationId ? [[id, organizationId]] : [],
        ),
      ),
    };
  },
  onCreateProjectData: (body: unknown) => {
    const project = Project.from(body);
    return { project, organizationId: project.organizationId };
  },
  onUpdateProjectData: (body: unknown) => {
    const project = Project.read(body);
    return { project, organizationId: project.organizationId };
  },
  onBatchOrganizationIdByProjectId: (organizationIdByProjectId: Table<string, string>) => ({
    organizationIdByProjectId,
  }),
  onSetOrganizationIdByProjectId: (projectId: string, organizationId: string) => ({
    projectId,
    organizationId,
  }),
  /** `isQuiet` where nobody has asked for them. */
  onGetOrganizationProjects: (
    params: Query,
    fillWithDefaults: boolean = true,
    isQuiet: boolean = false,
  ) => ({ params, fillWithDefaults, isQuiet }),
  /** Some came out of the archive, or may have. */
  onFindReturnedSpaces: () => undefined,
  onGetOrganizationProjectsSuccess: (projects: OrganizationProjects) => projects,
  /** They are gone at the service. */
  onForgetProjects: (projectIds: Ids) => ({ projectIds }),
  onGetOrganizationProjectsPeople: () => undefined,
  onGetFirstProjectSuccess: (organizationId: string, projectId: string) => ({
    organizationId,
    projectId,
  }),

  // Conversations

  onCreateConversationIfDoesNotExist: (people: Ids, id?: string) => ({ people, id }),
  onSetIsConversationVisible: (conversationId: string, isVisible: boolean) => ({
    conversationId,
    isVisible,
  }),
  onSetIsConversationVisibleSuccess: (conversationId: string, isVisible: boolean) => ({
    conversationId,
    isVisible,
  }),
  onBatchConversationsVisibility: (conversationsVisibility: Table<string, boolean>) => ({
    conversationsVisibility,
  }),
  onCreateConversationVisibilityData: (setting: unknown) => ({
    conversationsVisibility: ConversationSetting.read(setting),
  }),

  // Unread marks, files and what the person saw last

  onGetOrganizationProjectsHaveUnreadMessages: (isQuiet: boolean = false) => ({ isQuiet }),
  /** Something unread was read elsewhere, or deleted: only the service knows what is left. */
  onCheckUnreadMarks: () => undefined,
  onSetProjectHasUnreadMessages: (projectId: string, projectHasUnreadMessages: boolean) => ({
    projectId,
    projectHasUnreadMessages,
  }),
  onSetProjectsHaveUnreadMessages: (projectIdsWithUnreadMessages: Ids) => ({
    projectIdsWithUnreadMessages,
  }),
  onBatchProjectHasUnreadMessages: (projectsHaveUnreadMessages: Table<string, boolean>) => ({
    projectsHaveUnreadMessages,
  }),
  onAddFileIdToProjectFileIds: (fileId: string, projectId: string) => ({ fileId, projectId }),
  onBatchProjectFileIds: (fileIds: Ids, projectId: string) => ({ fileIds, projectId }),
  onSetProjectLatestVisit: (projectId: string) => ({ projectId }),
  onSetSectionScrollTop: (sectionId: string, scrollTop: number) => ({ sectionId, scrollTop }),
  onSetKanbanScrollLeft: (projectId: string, scrollLeft: number) => ({ projectId, scrollLeft }),
});

/** What happens to spaces and conversations. Both are projects here, as they are to the service. */
export const projectsActions = {
  ...actions,
  onGetConversationSettings: Object.assign(() => ({ type: getConversationSettingsType }), {
    type: getConversationSettingsType,
  }),
};

export type ProjectsAction<Name extends keyof typeof projectsActions> = ReturnType<
  (typeof projectsActions)[Name]
>;
