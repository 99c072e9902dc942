import { ActivityType, EntityType, type OperationType } from "@/client/entityEnums";
import { canUserSee, getProjectPerson } from "./access";
import { getAppWithMembers } from "./apps";
import { getAttachedFiles } from "./cards";
import type { Change, Data } from "./Data";
import type { Entities, EntityKind } from "./entities";
import { guestInProject } from "./guests";

/** Creates the feed messages about a change for one user, if the user may see the entity. */
export function createFeedMessages<K extends EntityKind>(
  data: Data,
  { kind, operation, entity, before, fields }: Change<K>,
  userId: string,
): readonly object[] {
  const couldSee = before !== undefined && canUserSee(data, userId, kind, before);
  const canSee = canUserSee(data, userId, kind, entity);
  if (!couldSee && !canSee) return [];
  // Send an update as an insertion to a user who could not see the entity before.
  const isNew = operation === "UPDATE" && !couldSee;
  const news = { operation: isNew ? "INSERT" : operation, entity, fields, userId } as const;
  return (
    messageCreatorsByKind[kind]?.(data, news) ?? [message(kind, news.operation, entity.id, entity)]
  );
}

interface ChangeForUser<Entity> {
  readonly operation: OperationType;
  readonly entity: Entity;
  readonly fields: Partial<Entity>;
  /** Id of the user who receives the message. */
  readonly userId: string;
}

const message = (entityType: string, operation: string, entityId: string, body: unknown) => ({
  type: ActivityType.ENTITY,
  entityType,
  operation,
  entityId,
  body,
});

/** Creates messages about an entity's links, such as followers. `entityId` is the entity's id. */
const createLinkMessages =
  <K extends EntityKind>(kind: K, owner: keyof Entities[K]) =>
  (_data: Data, { operation, entity }: ChangeForUser<Entities[K]>) => [
    message(kind, operation, String(entity[owner]), entity),
  ];

/** Functions that create messages, by entity type. By default, a message contains the entity. */
const messageCreatorsByKind: {
  readonly [K in EntityKind]?: (data: Data, news: ChangeForUser<Entities[K]>) => readonly object[];
} = {
  user: (data, { operation, entity }) => [
    message("user", operation, entity.id, {
      ...entity,
      isOnline: data.onlineUserIds.has(entity.id),
    }),
  ],

  userInOrganization: (data, { operation, entity }) => [
    message("userInOrganization", operation, entity.id, {
      userId: entity.userId,
      organizationId: entity.organizationId,
      organization: data.get("organization", entity.organizationId),
      userInOrganization: entity,
      user: data.get("user", entity.userId),
    }),
  ],

  // New members receive the space together with their membership, so send nothing here.
  project: (data, { operation, entity, userId }) =>
    operation === "INSERT" && getProjectPerson(data, userId, entity.id)
      ? []
      : [message("project", operation, entity.id, entity)],

  projectPerson: (data, { operation, entity, userId }) => {
    const { projectId } = entity;
    const guest = operation !== "UPDATE" && guestInProject(data, entity);
    return [
      ...(operation === "INSERT" && entity.userId === userId
        ? [
            message("project", operation, projectId, data.get("project", projectId)),
            message(
              EntityType.PROJECT_PEOPLE,
              operation,
              projectId,
              data.filter("projectPerson", { projectId }),
            ),
          ]
        : [message("projectPerson", operation, projectId, entity)]),
      ...(guest ? [message(EntityType.GUEST_IN_PROJECT, operation, guest.id, guest)] : []),
    ];
  },

  projectFollower: createLinkMessages("projectFollower", "projectId"),
  taskListFollower: createLinkMessages("taskListFollower", "taskListId"),
  taskPerson: createLinkMessages("taskPerson", "taskId"),
  taskFollower: createLinkMessages("taskFollower", "taskId"),
  checklistItemAssignee: createLinkMessages("checklistItemAssignee", "checklistItemId"),

  task: (_data, { operation, entity, fields }) => [
    message(
      "task",
      operation,
      entity.id,
      operation === "UPDATE" ? { id: entity.id, ...fields } : entity,
    ),
  ],

  taskTags: (data, { operation, entity: { taskId } }) => [
    message(
      "taskTags",
      operation,
      taskId,
      data.filter("taskTags", { taskId }).map(({ tagId }) => tagId),
    ),
  ],

  // Also send the file: until now, only the user who uploaded it could see it.
  taskAttachments: (data, { operation, entity: { taskId, fileId } }) => [
    ...(operation === "INSERT"
      ? [message("file", operation, fileId, data.get("file", fileId))]
      : []),
    message(
      "taskAttachments",
      operation,
      taskId,
      getAttachedFiles(data, taskId).map(({ id }) => id),
    ),
  ],

  // The app reads the chat's id from `optionalId`, but from the body if a message is deleted.
  message: (_data, { operation, entity }) => [
    {
      ...message("message", operation, entity.id, { ...entity, messageId: entity.id }),
      optionalId: entity.containerId,
    },
  ],
  // Also send the files: until now, only the user who uploaded them could see them.
  messageAttachment: (data, { operation, entity: { messageId } }) => {
    const fileIds = data.filter("messageAttachment", { messageId }).map(({ fileId }) => fileId);
    return [
      ...fileIds.map((id) => message("file", operation, id, data.get("file", id))),
      message("messageAttachment", operation, messageId, {
        messageAttachments: fileIds,
        containerId: data.get("message", messageId)?.containerId,
      }),
    ];
  },
  messageRead: (_data, { entity }) => [message("messageRead", "UPDATE", entity.id, entity)],

  extensionApp: (data, { operation, entity }) => [
    message("extensionApp", operation, entity.id, {
      app: entity,
      oAuthClient: data.get("oAuthClient", entity.oauthClientId),
    }),
  ],
  extensionUserInApp: (data, { operation, entity: { appId, userId } }) => [
    message("extensionUserInApp", operation, appId, {
      appId,
      userId,
      ...(operation === "INSERT" && getAppWithMembers(data, appId)),
    }),
  ],
  oAuthClient: () => [],
  chatWithMeToken: () => [],

  notification: (_data, { operation, entity: { readAt, isArchived, ...notification } }) => [
    { type: ActivityType.NOTIFICATION, operation, notification, inApp: { readAt, isArchived } },
  ],
  userProjectSettings: () => [],
  viewSettings: () => [],
  notificationDisplay: () => [],
  notificationsDeliverySettings: () => [],
};
