import { i18mark } from "@/i18n/i18nSetup";

/** Used as the project id if the user has no space yet. */
export const FIRST_PROJECT_NAME = "first-project";
/** Path of the page that the web client shows if the user has no space yet. */
export const FIRST_PROJECT_PLACEHOLDER_PATH = `/projects/${FIRST_PROJECT_NAME}`;

/** Tabs and pages of a space. The route of the space has one of these as a parameter. */
export const ProjectTabName = {
  CHAT: "Chat",
  BOARD: "Board",
  MEMBERS: "members",
  SETTINGS: "settings",
} as const;
export type ProjectTabName = (typeof ProjectTabName)[keyof typeof ProjectTabName];

export const ProjectPeopleRole = { OWNER: "owner", MANAGER: "manager", MEMBER: "member" } as const;
export type ProjectPeopleRole = (typeof ProjectPeopleRole)[keyof typeof ProjectPeopleRole];

/** Roles that allow a member to manage a space. */
export const managerRoles: readonly string[] = [ProjectPeopleRole.OWNER, ProjectPeopleRole.MANAGER];

export const projectRoleLabels: Readonly<Record<ProjectPeopleRole, string>> = {
  owner: i18mark("Space Owner"),
  manager: i18mark("Manager"),
  member: i18mark("Member"),
};

/** Possible roles in a workspace, in a space and on a card. */
export const Roles = {
  organization: ["owner", "member"],
  project: ["owner", "manager", "member"],
  task: ["owner", "collaborator", "assignee"],
} as const;

/** Actions on a space that need a permission. */
export const PermissionGrant = {
  VIEW: "view",
  EDIT: "edit",
  ARCHIVE: "archive",
  DELETE: "delete",
} as const;
export type PermissionGrant = (typeof PermissionGrant)[keyof typeof PermissionGrant];

export const ObjectResourceType = { PROJECTS: "projects", CONVERSATIONS: "conversations" } as const;
export type ObjectResourceType = (typeof ObjectResourceType)[keyof typeof ObjectResourceType];

// The next three objects contain values of the `metadata` parameter, which requests extra data.

/** Additional data when one space is fetched. */
export const ProjectMetadataType = {
  PEOPLE: "projectPeople",
  FOLLOWERS: "projectFollowerIds",
  CUSTOM_FIELDS: "customFields",
} as const;
export type ProjectMetadataType = (typeof ProjectMetadataType)[keyof typeof ProjectMetadataType];

/** Additional data when all spaces are fetched. `FOLLOWERS` has a different value than above. */
export const OrganizationProjectsParamMetadata = {
  PEOPLE: "projectPeople",
  FOLLOWERS: "projectFollowerId",
  UNREAD_MESSAGES: "projectsHaveUnreadMessages",
  CUSTOM_FIELDS: "customFields",
} as const;
export type OrganizationProjectsParamMetadata =
  (typeof OrganizationProjectsParamMetadata)[keyof typeof OrganizationProjectsParamMetadata];

/** Additional data when the cards of a space are fetched. */
export const ProjectTasksMetadataType = {
  PEOPLE: "taskPeople",
  FOLLOWERS: "taskFollowerIds",
  TAGS: "taskTags",
  CHECKLIST: "taskChecklist",
} as const;
export type ProjectTasksMetadataType =
  (typeof ProjectTasksMetadataType)[keyof typeof ProjectTasksMetadataType];

/** Fields that a request for the spaces of a workspace can select. */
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
