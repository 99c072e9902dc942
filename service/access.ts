import type { Data } from "./Data";
import type {
  ChatContainer,
  Entities,
  EntityKind,
  Project,
  ProjectPerson,
  Role,
  TargetType,
  User,
} from "./entities";
import { forbidden, notFound } from "./Refusal";

/** Returns a user's role in a workspace. Undefined if the user is not an active member. */
export const getWorkspaceRole = (
  data: Data,
  userId: string,
  organizationId: string,
): Role | undefined =>
  data.find("userInOrganization", { userId, organizationId, entityStatus: "exists" })?.role;

/** Returns a user's membership in a space or conversation. */
export const getProjectPerson = (
  data: Data,
  userId: string,
  projectId: string,
): ProjectPerson | undefined => data.find("projectPerson", { projectId, userId });

export const isAdmin = (role: Role | undefined) => role === "owner" || role === "admin";

/** Type of the entity that a custom field belongs to, by the field's `targetType`. */
export const entityKindByTargetType: Readonly<Record<TargetType, EntityKind>> = {
  organization: "organization",
  "user-in-organization": "userInOrganization",
  project: "project",
  task: "task",
};

type AccessRule<Entity> = (data: Data, userId: string, entity: Entity) => boolean;

const belongsToUser: AccessRule<{ readonly userId: string }> = (_data, userId, entity) =>
  entity.userId === userId;
const belongsToOwnMembership: AccessRule<{ readonly userInOrganizationId: string }> = (
  data,
  userId,
  entity,
) => data.get("userInOrganization", entity.userInOrganizationId)?.userId === userId;
const isInWorkspace: AccessRule<{ readonly organizationId: string }> = (data, userId, entity) =>
  getWorkspaceRole(data, userId, entity.organizationId) !== undefined;
const canSeeProject: AccessRule<{ readonly projectId: string }> = (data, userId, { projectId }) =>
  findVisible(data, userId, "project", projectId) !== undefined;
const canSeeCard: AccessRule<{ readonly taskId: string }> = (data, userId, { taskId }) =>
  findVisible(data, userId, "task", taskId) !== undefined;

const canSeeChat: AccessRule<ChatContainer> = (data, userId, { containerType, containerId }) =>
  findVisible(data, userId, containerType, containerId) !== undefined;
const canSeeMessage: AccessRule<{ readonly messageId: string }> = (data, userId, { messageId }) =>
  findVisible(data, userId, "message", messageId) !== undefined;

/** Rules that decide whether a user may see an entity. They apply to responses and to the feed. */
const accessRules: { readonly [K in EntityKind]: AccessRule<Entities[K]> } = {
  // Include deactivated members: their names are still shown on their cards and messages.
  user: (data, userId, { id }) =>
    id === userId ||
    data
      .filter("userInOrganization", { userId: id })
      .some((link) => isInWorkspace(data, userId, link)),
  organization: (data, userId, { id }) => getWorkspaceRole(data, userId, id) !== undefined,
  userInOrganization: (data, userId, link) =>
    belongsToUser(data, userId, link) || isInWorkspace(data, userId, link),
  userStatus: isInWorkspace,
  tag: isInWorkspace,
  extensionInOrganization: isInWorkspace,
  extensionCustomFieldValue: (data, userId, { targetType, targetId }) =>
    findVisible(data, userId, entityKindByTargetType[targetType], targetId) !== undefined,
  chatWithMeToken: (data, userId, { id }) => data.get("userInOrganization", id)?.userId === userId,
  extensionApp: (data, userId, { id }) =>
    data.find("extensionUserInApp", { appId: id, userId }) !== undefined,
  // Users always see their own membership. Otherwise, the feed might not report that it ended.
  extensionUserInApp: (data, userId, link) =>
    belongsToUser(data, userId, link) ||
    findVisible(data, userId, "extensionApp", link.appId) !== undefined,
  oAuthClient: (data, userId, { id }) => {
    const app = data.find("extensionApp", { oauthClientId: id });
    return app !== undefined && findVisible(data, userId, "extensionApp", app.id) !== undefined;
  },
  oAuth1Connection: isInWorkspace,
  integration: belongsToUser,
  jobStatus: belongsToUser,

  project: (data, userId, { id, organizationId, projectType, isPrivate }) => {
    const role = getWorkspaceRole(data, userId, organizationId);
    const isOpen = projectType === "project" && !isPrivate && role !== "guest";
    return role !== undefined && (isOpen || getProjectPerson(data, userId, id) !== undefined);
  },
  // Users always see their own membership. Otherwise, the feed might not report that it ended.
  projectPerson: (data, userId, link) =>
    belongsToUser(data, userId, link) || canSeeProject(data, userId, link),
  projectFollower: canSeeProject,
  conversationSettings: belongsToUser,
  userProjectSettings: belongsToUser,
  personalProjectGroup: belongsToOwnMembership,
  personalProjectOrder: belongsToOwnMembership,
  projectInGroup: belongsToOwnMembership,

  taskList: canSeeProject,
  taskListFollower: (data, userId, { taskListId }) =>
    findVisible(data, userId, "taskList", taskListId) !== undefined,
  task: canSeeProject,
  taskPerson: canSeeCard,
  taskFollower: canSeeCard,
  taskTags: canSeeCard,
  taskAttachments: canSeeCard,
  extensionDataTaskVotingReaction: canSeeCard,
  extensionDataTaskRecurrenceSettings: canSeeCard,
  checklistItem: canSeeCard,
  checklistItemAssignee: (data, userId, { checklistItemId }) =>
    findVisible(data, userId, "checklistItem", checklistItemId) !== undefined,

  viewSettings: belongsToUser,

  message: canSeeChat,
  messageAttachment: canSeeMessage,
  messageReaction: canSeeMessage,
  messageRead: canSeeChat,
  messageKeyPress: canSeeChat,
  activity: canSeeChat,
  // A file is visible to its owner, and to all users who may see a card or message with this file.
  file: (data, userId, file) => {
    const of = { fileId: file.id };
    return (
      belongsToUser(data, userId, file) ||
      data.filter("taskAttachments", of).some((link) => canSeeCard(data, userId, link)) ||
      data.filter("messageAttachment", of).some((link) => canSeeMessage(data, userId, link))
    );
  },

  notification: belongsToUser,
  notificationDisplay: belongsToUser,
  notificationsDeliverySettings: belongsToUser,
  chatNotificationSettings: belongsToUser,
};

export const canUserSee = <K extends EntityKind>(
  data: Data,
  userId: string,
  kind: K,
  entity: Entities[K],
) => accessRules[kind](data, userId, entity);

function findVisible<K extends EntityKind>(data: Data, userId: string, kind: K, id: string) {
  const entity = data.get(kind, id);
  return entity && canUserSee(data, userId, kind, entity) ? entity : undefined;
}

interface Caller {
  readonly data: Data;
  readonly person: User;
}

/** Returns the requested entity, or throws "not found" if the user may not see it. */
export function getVisible<K extends EntityKind>(
  { data, person }: Caller,
  kind: K,
  id: string | undefined,
): Entities[K] {
  const entity = findVisible(data, person.id, kind, id ?? "");
  if (!entity) throw notFound();
  return entity;
}

/** Refuses the request if the user is a guest, because guests may only see parts of a workspace. */
export function refuseGuest(call: Caller, organizationId: string) {
  const { id } = getVisible(call, "organization", organizationId);
  if (getWorkspaceRole(call.data, call.person.id, id) === "guest") throw forbidden();
}

/** Returns a user to add to a space or card. Refuses users who are not active in the workspace. */
export function getActiveMember(call: Caller, projectId: string, userId: string): User {
  const user = getVisible(call, "user", userId);
  const { organizationId } = getVisible(call, "project", projectId);
  if (!getWorkspaceRole(call.data, userId, organizationId)) throw notFound();
  return user;
}

/** Whether a user may edit a space or conversation, and remove its members. */
export function canUserEdit(data: Data, userId: string, project: Project): boolean {
  const place = getProjectPerson(data, userId, project.id);
  if (project.projectType !== "project") return place !== undefined;
  const role = getWorkspaceRole(data, userId, project.organizationId);
  return role !== "guest" && (isAdmin(role) || (place !== undefined && place.role !== "member"));
}

/** Whether a user may add members to a space or conversation. */
export function canUserInvite(data: Data, userId: string, project: Project): boolean {
  const role = getWorkspaceRole(data, userId, project.organizationId);
  return (
    role !== "guest" && (isAdmin(role) || getProjectPerson(data, userId, project.id) !== undefined)
  );
}
