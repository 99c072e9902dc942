import { OrderedMap, Map as Table } from "immutable";
import type { EntityStatus } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { Query } from "@/client/formatUrl";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { defineRecord, parseEntities, field, flag, listOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { Project } from "./Project";
import type { ProjectPeopleRole } from "./projectEnums";

/** Roles of the members of a space, by user id. */
export type RoleByUserId = Table<string, string>;

interface CreatedProject {
  readonly projectId: string;
  readonly project: Project;
  readonly projectPeople: Ids;
  readonly projectPeopleRole: RoleByUserId;
  readonly projectFollowerIds?: Ids;
  readonly organizationId: string;
}

/** The spaces and conversations in a response, with additional data about them. */
interface OrganizationProjects {
  /** In the order of the response. Some lists in the app keep this order. */
  readonly projectsData: OrderedMap<string, Project>;
  readonly organizationIdByProjectId: Table<string, string>;
  readonly projectPeople?: Table<string, Ids>;
  readonly projectPeopleRole?: Table<string, RoleByUserId>;
  readonly projectsHaveUnreadMessages?: Table<string, boolean>;
  /** Values of custom fields. The extensions domain stores them. */
  readonly customFields?: Table<string, unknown>;
}

/** Editable fields of a space. The dates are sent to the service, but not stored in the app. */
export type ProjectChanges = Partial<Project> & {
  readonly startDate?: number | null;
  readonly dueDate?: number | null;
};

const ProjectPerson = defineRecord({ userId: field(text), role: field(text) });
export const ConversationSetting = defineRecord({
  conversationHash: field(text),
  isVisible: field(flag),
});

/** Feed message about a member or follower. The app also creates such data for the user's edits. */
type MemberActivity = Pick<EntityActivity, "entityId" | "body">;

const parseMemberActivity = ({ entityId, body }: MemberActivity) => ({
  projectId: entityId,
  ...ProjectPerson.read(body),
});

const createPeoplePayload = (projectId: string, userIds: Ids) => ({
  projectId,
  projectPeople: userIds,
});
const createRolesPayload = (projectId: string, roles: RoleByUserId) => ({
  projectId,
  projectPeopleRole: roles,
});

const GET_SETTINGS_ACTION_TYPE = "ProjectsModelonGetConversationSettings";

const actions = defineActions("ProjectsModel", {
  // Fetching, creating and changing spaces

  /** Set `isQuiet` if the user did not request the space, so that a failure shows no alert. */
  onFetchProject: (projectId: string, queryParams: Query = {}, isQuiet = false) => ({
    projectId,
    queryParams,
    isQuiet,
  }),
  onFetchProjectSuccess: (
    project: Project,
    peopleIds?: Ids | null,
    peopleRole?: RoleByUserId | null,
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

  // Members and followers: changes by the user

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
  /** Contains the followers of all lists and cards in the space, without the removed follower. */
  onFollowerRemoveSuccess: (
    result: ActionResult<{
      readonly listsFollowerIds: Table<string, Ids>;
      readonly tasksFollowerIds: Table<string, Ids>;
    }>,
  ) => result,

  // Members and followers: data from the service

  onCreateProjectPeopleIds: createPeoplePayload,
  onUpdateProjectPeopleIds: createPeoplePayload,
  onBatchProjectsPeopleIds: (projectPeople: Table<string, Ids>) => ({ projectPeople }),
  onCreateProjectPeopleRole: createRolesPayload,
  onUpdateProjectPeopleRole: createRolesPayload,
  onBatchProjectsPeopleRole: (projectPeopleRole: Table<string, RoleByUserId>) => ({
    projectPeopleRole,
  }),
  onUpdateProjectPeopleSuccess: (
    projectId: string,
    projectPeopleIds: Ids,
    projectPeopleRole: RoleByUserId,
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
  onAddProjectPerson: parseMemberActivity,
  onUpdateProjectPerson: parseMemberActivity,
  onRemoveProjectPerson: parseMemberActivity,
  onUpdateProjectFollowerIds: (projectId: string, userIds: Ids) => ({
    projectId,
    projectFollowerIds: userIds,
  }),
  onAddProjectFollower: parseMemberActivity,
  onRemoveProjectFollower: parseMemberActivity,

  // Spaces and conversations: data from the service

  onBatchProjects: (bodies: unknown) => {
    const projects = parseEntities(bodies).map(Project.from);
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
  /** Set `isQuiet` if the user did not request the data, so that a failure shows no alert. */
  onGetOrganizationProjects: (
    params: Query,
    fillWithDefaults: boolean = true,
    isQuiet: boolean = false,
  ) => ({ params, fillWithDefaults, isQuiet }),
  /** Fetches spaces that were restored from the archive. */
  onFetchRestoredSpaces: () => undefined,
  onGetOrganizationProjectsSuccess: (projects: OrganizationProjects) => projects,
  /** Removes spaces and conversations from the store, because the service does not have them. */
  onRemoveProjects: (projectIds: Ids) => ({ projectIds }),
  onGetOrganizationProjectsPeople: () => undefined,
  onGetFirstProjectSuccess: (organizationId: string, projectId: string) => ({
    organizationId,
    projectId,
  }),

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

  // Unread messages, files, visits and scroll positions

  onGetOrganizationProjectsHaveUnreadMessages: (isQuiet: boolean = false) => ({ isQuiet }),
  /**
   * Fetches which chats have unread messages. Needed after a message was deleted, or was read on
   * another device, if the app can't tell whether other messages are still unread.
   */
  onCheckUnreadMessages: () => undefined,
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

/** Actions for spaces and conversations. The code and the service call both of them projects. */
export const projectsActions = {
  ...actions,
  onGetConversationSettings: Object.assign(() => ({ type: GET_SETTINGS_ACTION_TYPE }), {
    type: GET_SETTINGS_ACTION_TYPE,
  }),
};

export type ProjectsAction<Name extends keyof typeof projectsActions> = ReturnType<
  (typeof projectsActions)[Name]
>;
