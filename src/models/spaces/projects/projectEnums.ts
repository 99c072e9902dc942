import { i18mark } from "@/i18n/i18nSetup";

/** Stands for a space where the person has none yet. */
export const FIRST_PROJECT_NAME = "first-project";
/** Where the web client shows it. */
export const FIRST_PROJECT_PLACEHOLDER_PATH = `/projects/${FIRST_PROJECT_NAME}`;

/** The tabs and pages of a space, as its route names the one to open. */
export const ProjectTabName = {
  CHAT: "Chat",
  BOARD: "Board",
  MEMBERS: "members",
  SETTINGS: "settings",
} as const;
export type ProjectTabName = (typeof ProjectTabName)[keyof typeof ProjectTabName];

export const ProjectPeopleRole = { OWNER: "owner", MANAGER: "manager", MEMBER: "member" } as const;
export type ProjectPeopleRole = (typeof ProjectPeopleRole)[keyof typeof ProjectPeopleRole];

/** The roles that manage a space. */
export const managerRoles: readonly string[] = [ProjectPeopleRole.OWNER, ProjectPeopleRole.MANAGER];

export const projectRoleLabels: Readonly<Record<ProjectPeopleRole, string>> = {
  owner: i18mark("Space Owner"),
  manager: i18mark("Manager"),
  member: i18mark("Member"),
};

/** The roles of each level. */
export const Roles = {
  organization: ["owner", "member"],
  project: ["owner", "manager", "member"],
  task: ["owner", "collaborator", "assignee"],
} as const;

/** What somebody wants to do with a space. */
export const PermissionGrant = {
  VIEW: "view",
  EDIT: "edit",
  ARCHIVE: "archive",
  DELETE: "delete",
} as const;
export type PermissionGrant = (typeof PermissionGrant)[keyof typeof PermissionGrant];

export const ObjectResourceType = { PROJECTS: "projects", CONVERSATIONS: "conversations" } as const;
export type ObjectResourceType = (typeof ObjectResourceType)[keyof typeof ObjectResourceType];

// What the service is asked to send along, as values of the query's `metadata`.

/** With one space. */
export const ProjectMetadataType = {
  PEOPLE: "projectPeople",
  FOLLOWERS: "projectFollowerIds",
  CUSTOM_FIELDS: "customFields",
} as const;
export type ProjectMetadataType = (typeof ProjectMetadataType)[keyof typeof ProjectMetadataType];

/** With a workspace's spaces. Followers have another name here than above. */
export const OrganizationProjectsParamMetadata = {
  PEOPLE: "projectPeople",
  FOLLOWERS: "projectFollowerId",
  UNREAD_MESSAGES: "projectsHaveUnreadMessages",
  CUSTOM_FIELDS: "customFields",
} as const;
export type OrganizationProjectsParamMetadata =
  (typeof OrganizationProjectsParamMetadata)[keyof typeof OrganizationProjectsParamMetadata];

/** With the cards of a space. */
export const ProjectTasksMetadataType = {
  PEOPLE: "taskPeople",
  FOLLOWERS: "taskFollowerIds",
  TAGS: "taskTags",
  CHECKLIST: "taskChecklist",
} as const;
export type ProjectTasksMetadataType =
  (typeof ProjectTasksMetadataType)[keyof typeof ProjectTasksMetadataType];

/** The fields to which the list of a workspace's spaces can be limited. */
export const OrganizationProjectsParamFields = {
  id: "id",
  organizationId: "organizationId",
  status: "status",
  name: "name",
  description: "description",
  projectType: "projectType",
  creatorId: "creatorId",
  isPrivate: "isPrivate",
  color: "color",
  startDate: "startDate",
  dueDate: "dueDate",
  autoJoin: "autoJoin",
} as const;
export type OrganizationProjectsParamFields =
  (typeof OrganizationProjectsParamFields)[keyof typeof OrganizationProjectsParamFields];
