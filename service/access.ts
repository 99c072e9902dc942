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

/** A person's role in a workspace; none for whoever is not active in it. */
export const roleIn = (data: Data, userId: string, organizationId: string): Role | undefined =>
  data.find("userInOrganization", { userId, organizationId, entityStatus: "exists" })?.role;

/** A person's place in a space or conversation. */
export const placeIn = (data: Data, userId: string, projectId: string): ProjectPerson | undefined =>
  data.find("projectPerson", { projectId, userId });

export const isAdmin = (role: Role | undefined) => role === "owner" || role === "admin";

/** The kind of entity that a custom field is on. */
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

/** Who may see an entity of each kind. Both what is read and what the feed tells follow these. */
const rules: { readonly [K in Kind]: Rule<Entities[K]> } = {
  // Also those who were deactivated: their names stand on what they did.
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
  // Whoever is sent away hears of it too.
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
  // Whoever is sent away hears of it too.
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
  // Whoever sees a card or chat sees its files.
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

/** The entity that a call names. For whoever may not see it there is none. */
export function see<K extends Kind>(
  { data, person }: Caller,
  kind: K,
  id: string | undefined,
): Entities[K] {
  const entity = findVisible(data, person.id, kind, id ?? "");
  if (!entity) throw notFound();
  return entity;
}

/** For what concerns a whole workspace: a guest sees only a part of it. */
export function refuseGuest(call: Caller, organizationId: string) {
  const { id } = see(call, "organization", organizationId);
  if (roleIn(call.data, call.person.id, id) === "guest") throw forbidden();
}

/** Whom a call puts on something in a space: somebody active in its workspace. */
export function seeMember(call: Caller, projectId: string, userId: string): User {
  const user = see(call, "user", userId);
  const { organizationId } = see(call, "project", projectId);
  if (!roleIn(call.data, userId, organizationId)) throw notFound();
  return user;
}

/** Whether a person may change a space or conversation and send others out of it. */
export function mayEdit(data: Data, userId: string, project: Project): boolean {
  const place = placeIn(data, userId, project.id);
  if (project.projectType !== "project") return place !== undefined;
  const role = roleIn(data, userId, project.organizationId);
  return role !== "guest" && (isAdmin(role) || (place !== undefined && place.role !== "member"));
}

/** Whether a person may bring others into a space or conversation. */
export function mayInvite(data: Data, userId: string, project: Project): boolean {
  const role = roleIn(data, userId, project.organizationId);
  return role !== "guest" && (isAdmin(role) || placeIn(data, userId, project.id) !== undefined);
}
