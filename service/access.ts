import type { Data } from "./Data";
import type {
  Chat,
  Entities,
  Kind,
  Project,
  ProjectPerson,
  Role,
  TargetType,
  User,
} from "./entities";
import { forbidden, notFound } from "./Refusal";

/** Returns a user's role in a workspace. Undefined if the user is not an active member. */
export const roleIn = (data: Data, userId: string, organizationId: string): Role | undefined =>
  data.find("userInOrganization", { userId, organizationId, entityStatus: "exists" })?.role;

/** Returns a user's membership in a space or conversation. */
export const placeIn = (data: Data, userId: string, projectId: string): ProjectPerson | undefined =>
  data.find("projectPerson", { projectId, userId });

export const isAdmin = (role: Role | undefined) => role === "owner" || role === "admin";

/** Entity types by the `targetType` of a custom field. */
export const targetKinds: Readonly<Record<TargetType, Kind>> = {
  organization: "organization",
  "user-in-organization": "userInOrganization",
  project: "project",
  task: "task",
};

type Rule<Entity> = (data: Data, userId: string, entity: Entity) => boolean;

const isOwn: Rule<{ readonly userId: string }> = (_data, userId, entity) =>
  entity.userId === userId;
const ofOwnMembership: Rule<{ readonly userInOrganizationId: string }> = (data, userId, entity) =>
  data.get("userInOrganization", entity.userInOrganizationId)?.userId === userId;
const inWorkspace: Rule<{ readonly organizationId: string }> = (data, userId, entity) =>
  roleIn(data, userId, entity.organizationId) !== undefined;
const inSpace: Rule<{ readonly projectId: string }> = (data, userId, { projectId }) =>
  findVisible(data, userId, "project", projectId) !== undefined;
const onCard: Rule<{ readonly taskId: string }> = (data, userId, { taskId }) =>
  findVisible(data, userId, "task", taskId) !== undefined;

const inChat: Rule<Chat> = (data, userId, { containerType, containerId }) =>
  findVisible(data, userId, containerType, containerId) !== undefined;
const withMessage: Rule<{ readonly messageId: string }> = (data, userId, { messageId }) =>
  findVisible(data, userId, "message", messageId) !== undefined;

/** Rules that decide whether a user may see an entity. They apply to responses and to the feed. */
const rules: { readonly [K in Kind]: Rule<Entities[K]> } = {
  // Include deactivated members: their names are still shown on their cards and messages.
  user: (data, userId, { id }) =>
    id === userId ||
    data
      .filter("userInOrganization", { userId: id })
      .some((link) => inWorkspace(data, userId, link)),
  organization: (data, userId, { id }) => roleIn(data, userId, id) !== undefined,
  userInOrganization: (data, userId, link) =>
    isOwn(data, userId, link) || inWorkspace(data, userId, link),
  userStatus: inWorkspace,
  tag: inWorkspace,
  extensionInOrganization: inWorkspace,
  extensionCustomFieldValue: (data, userId, { targetType, targetId }) =>
    findVisible(data, userId, targetKinds[targetType], targetId) !== undefined,
  chatWithMeToken: (data, userId, { id }) => data.get("userInOrganization", id)?.userId === userId,
  extensionApp: (data, userId, { id }) =>
    data.find("extensionUserInApp", { appId: id, userId }) !== undefined,
  // Users may see their own membership. Otherwise, the feed could not notify a user who is removed.
  extensionUserInApp: (data, userId, link) =>
    isOwn(data, userId, link) ||
    findVisible(data, userId, "extensionApp", link.appId) !== undefined,
  oAuthClient: (data, userId, { id }) => {
    const app = data.find("extensionApp", { oauthClientId: id });
    return app !== undefined && findVisible(data, userId, "extensionApp", app.id) !== undefined;
  },
  oAuth1Connection: inWorkspace,
  integration: isOwn,
  jobStatus: isOwn,

  project: (data, userId, { id, organizationId, projectType, isPrivate }) => {
    const role = roleIn(data, userId, organizationId);
    const isOpen = projectType === "project" && !isPrivate && role !== "guest";
    return role !== undefined && (isOpen || placeIn(data, userId, id) !== undefined);
  },
  // Users may see their own membership. Otherwise, the feed could not notify a user who is removed.
  projectPerson: (data, userId, link) => isOwn(data, userId, link) || inSpace(data, userId, link),
  projectFollower: inSpace,
  conversationSettings: isOwn,
  userProjectSettings: isOwn,
  personalProjectGroup: ofOwnMembership,
  personalProjectOrder: ofOwnMembership,
  projectInGroup: ofOwnMembership,

  taskList: inSpace,
  taskListFollower: (data, userId, { taskListId }) =>
    findVisible(data, userId, "taskList", taskListId) !== undefined,
  task: inSpace,
  taskPerson: onCard,
  taskFollower: onCard,
  taskTags: onCard,
  taskAttachments: onCard,
  extensionDataTaskVotingReaction: onCard,
  extensionDataTaskRecurrenceSettings: onCard,
  checklistItem: onCard,
  checklistItemAssignee: (data, userId, { checklistItemId }) =>
    findVisible(data, userId, "checklistItem", checklistItemId) !== undefined,

  viewSettings: isOwn,

  message: inChat,
  messageAttachment: withMessage,
  messageReaction: withMessage,
  messageRead: inChat,
  messageKeyPress: inChat,
  activity: inChat,
  // A file is visible to its owner, and to all users who may see a card or message with this file.
  file: (data, userId, file) => {
    const of = { fileId: file.id };
    return (
      isOwn(data, userId, file) ||
      data.filter("taskAttachments", of).some((link) => onCard(data, userId, link)) ||
      data.filter("messageAttachment", of).some((link) => withMessage(data, userId, link))
    );
  },

  notification: isOwn,
  notificationDisplay: isOwn,
  notificationsDeliverySettings: isOwn,
  chatNotificationSettings: isOwn,
};

export const maySee = <K extends Kind>(data: Data, userId: string, kind: K, entity: Entities[K]) =>
  rules[kind](data, userId, entity);

function findVisible<K extends Kind>(data: Data, userId: string, kind: K, id: string) {
  const entity = data.get(kind, id);
  return entity && maySee(data, userId, kind, entity) ? entity : undefined;
}

interface Caller {
  readonly data: Data;
  readonly person: User;
}

/** Returns the requested entity, or throws "not found" if the user may not see it. */
export function see<K extends Kind>(
  { data, person }: Caller,
  kind: K,
  id: string | undefined,
): Entities[K] {
  const entity = findVisible(data, person.id, kind, id ?? "");
  if (!entity) throw notFound();
  return entity;
}

/** Refuses guests. Used for data of a whole workspace, of which guests see only a part. */
export function refuseGuest(call: Caller, organizationId: string) {
  const { id } = see(call, "organization", organizationId);
  if (roleIn(call.data, call.person.id, id) === "guest") throw forbidden();
}

/** Returns a user to be added to a space or card. Refuses users who can't open the workspace. */
export function seeMember(call: Caller, projectId: string, userId: string): User {
  const user = see(call, "user", userId);
  const { organizationId } = see(call, "project", projectId);
  if (!roleIn(call.data, userId, organizationId)) throw notFound();
  return user;
}

/** Whether a user may edit a space or conversation, and remove its members. */
export function mayEdit(data: Data, userId: string, project: Project): boolean {
  const place = placeIn(data, userId, project.id);
  if (project.projectType !== "project") return place !== undefined;
  const role = roleIn(data, userId, project.organizationId);
  return role !== "guest" && (isAdmin(role) || (place !== undefined && place.role !== "member"));
}

/** Whether a user may add members to a space or conversation. */
export function mayInvite(data: Data, userId: string, project: Project): boolean {
  const role = roleIn(data, userId, project.organizationId);
  return role !== "guest" && (isAdmin(role) || placeIn(data, userId, project.id) !== undefined);
}
