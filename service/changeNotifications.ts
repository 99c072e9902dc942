/*
 * Turns a list of data changes into notifications for the users concerned. Each change goes to the
 * creator function for its entity type, and types without such a function cause no notification. A
 * creator returns notices, which say what happened, who is told and where it happened, and
 * `createNotifications` receives them one by one. Most creators build their notices with two
 * shared helpers, one for things that come and go and one for updates.
 */
import type { OperationType } from "@/client/entityEnums";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { getChangedProps } from "./changedProps";
import type { Change, Data } from "./Data";
import type { EntityKind, Task } from "./entities";
import { getCardFollowerIds, listFollowers, getSpaceFollowerIds } from "./followers";
import { createMessageNotifications } from "./messageNotifications";
import { createNotifications, type NewNotification } from "./notifications";

const DAY_MS = 86_400_000;

/** Creates the notifications that other users receive about a user's changes. */
export function notifyAboutChanges(data: Data, actorId: string, changes: readonly Change[]) {
  // `flatMap` finishes before the loop starts, so all notices are worked out before the first
  // notification is created.
  for (const notice of changes.flatMap((change) => createChangeNotifications(data, change))) {
    // The notice comes last so that its own `by` wins. A due date reminder sets it to null, and a
    // joined invitation sets it to the new user.
    createNotifications(data, { by: actorId, ...notice });
  }
}

/**
 * `K` ties the change to the function for the same entity type, so that each function gets an
 * entity with the right fields.
 */
const createChangeNotifications = <K extends EntityKind>(data: Data, change: Change<K>) =>
  notificationCreatorsByKind[change.kind]?.(data, change) ?? [];

/** Functions that create the notifications about a change, by entity type. */
const notificationCreatorsByKind: {
  readonly [K in EntityKind]?: (data: Data, change: Change<K>) => readonly NewNotification[];
} = {
  project: (data, change) => {
    const { id } = change.entity;
    const type = NotificationType.PROJECT_UPDATED;
    // A change without `before` has no changed properties, and so causes no notice here.
    return createUpdateNotifications(change, {
      type,
      to: getSpaceFollowerIds(data, id),
      where: id,
    });
  },

  // Direct chats have people too, but joining one is not worth a notice of this type. The user is
  // listed next to the followers, and so is told even without following the space.
  projectPerson: (data, { operation, entity: { projectId, userId } }) =>
    data.get("project", projectId)?.projectType === "project"
      ? createAddOrRemoveNotification(
          operation,
          ["USER_ADDED_TO_PROJECT", "USER_REMOVED_FROM_PROJECT"],
          {
            to: [userId, ...getSpaceFollowerIds(data, projectId)],
            where: projectId,
            names: getNotificationUserFields(data, userId),
          },
        )
      : [],

  taskList: (data, change) => {
    const { id, name, projectId } = change.entity;
    // Shared by both cases below. For an update, `createUpdateNotifications` adds the changed
    // properties to these names.
    const notice = {
      to: listFollowers(data, projectId, id),
      where: projectId,
      names: { taskListId: id, taskListValue: name },
    };
    return change.operation === "INSERT"
      ? [{ ...notice, type: NotificationType.TASK_LIST_CREATED }]
      : createUpdateNotifications(change, { ...notice, type: NotificationType.TASK_LIST_UPDATED });
  },

  task: (data, change) => {
    const { operation, entity: card, before } = change;
    const where = card.id;
    // Returns early, so a new card causes no reminder, even if it is due within a day.
    if (operation === "INSERT") return [{ ...createNewCardNotification(data, card), where }];
    const to = getCardFollowerIds(data, card.id);
    const isDueSoon = card.status === "incomplete" && isWithinNextDay(card.dueDate);
    // A new due date one hour ahead gives two notices: the update, then the reminder. A later
    // change of the name gives only the update, because the due date is the same as before.
    // Completed cards get no reminder.
    return [
      ...createUpdateNotifications(change, { type: NotificationType.TASK_UPDATED, to, where }),
      ...(isDueSoon && before?.dueDate !== card.dueDate
        ? [{ type: NotificationType.DUE_DATE_REMINDER, to, where, by: null }]
        : []),
    ];
  },

  // The person's role is not considered: an owner or collaborator causes the same notice as an
  // assignee. A mere change of role causes none.
  taskPerson: (data, { operation, entity: { taskId, userId } }) =>
    createAddOrRemoveNotification(
      operation,
      ["USER_ASSIGNED_TO_TASK", "USER_UNASSIGNED_FROM_TASK"],
      {
        to: [userId, ...getCardFollowerIds(data, taskId)],
        where: taskId,
        names: getNotificationUserFields(data, userId),
      },
    ),

  // There is no second type in the list, so removing a file from a card notifies nobody.
  taskAttachments: (data, { operation, entity: { taskId, fileId } }) =>
    createAddOrRemoveNotification(operation, ["FILE_ATTACHED_TO_TASK"], {
      to: getCardFollowerIds(data, taskId),
      where: taskId,
      names: { fileId, fileValue: data.get("file", fileId)?.name },
    }),

  checklistItemAssignee: (data, { operation, entity: { checklistItemId, userId } }) => {
    // The assignment doesn't know its card, so the item is needed for `where`. If the item no
    // longer exists, nobody is notified. Unlike an assignment to a card, this one is not reported
    // to the card's followers.
    const item = data.get("checklistItem", checklistItemId);
    const types = [
      "USER_ASSIGNED_TO_CHECKLIST_ITEM",
      "USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES",
    ] as const;
    return item
      ? createAddOrRemoveNotification(operation, types, {
          to: [userId],
          where: item.taskId,
          names: {
            checklistItemId,
            checklistItemValue: item.name,
            ...getNotificationUserFields(data, userId),
          },
        })
      : [];
  },

  // Edited and deleted messages cause no notification.
  message: (data, { operation, entity }) =>
    operation === "INSERT" ? createMessageNotifications(data, entity) : [],

  // Only the step from "pending" to "registered" counts, so later changes to the profile don't
  // report the user as joined again.
  user: (data, { entity: { id, email }, before, fields }) =>
    before?.registrationStatus === "pending" && fields.registrationStatus === "registered"
      ? getInvitingUsers(data, id).map(({ organizationId, userId }) => ({
          type: NotificationType.INVITATION_JOINED,
          to: [userId],
          by: id,
          where: organizationId,
          names: { userId: id, userValue: email },
        }))
      : [],
};

/** Creates the notification about a user or file that was added or removed. */
function createAddOrRemoveNotification(
  operation: OperationType,
  [came, went]: readonly [keyof typeof NotificationType, (keyof typeof NotificationType)?],
  notice: Omit<NewNotification, "type">,
): readonly NewNotification[] {
  // An update has no name here, and a removal has none if the caller gave only one type. Both then
  // result in an empty list.
  const name = { INSERT: came, DELETE: went, UPDATE: undefined }[operation];
  return name ? [{ ...notice, type: NotificationType[name] }] : [];
}

/** Creates the notification about an update. Ignores changes of ids, which users don't see. */
function createUpdateNotifications(
  change: Change,
  notice: NewNotification,
): readonly NewNotification[] {
  // A card that moves to another list changes `taskListId` and `order`, and only `order` is left.
  // A new position in the same list leaves nothing, as `getChangedProps` omits `order` then, so no
  // notice is created.
  const changedProps = getChangedProps(change).filter(
    ({ propertyName }) => !propertyName.endsWith("Id"),
  );
  return changedProps.length > 0 ? [{ ...notice, names: { ...notice.names, changedProps } }] : [];
}

/** Notifies followers and the author of the message that the card was created from, if any. */
function createNewCardNotification(data: Data, { projectId, taskListId, sourceMessageId }: Task) {
  // If there is no such message, `names` is undefined and only the followers are told.
  const source = data.get("message", sourceMessageId ?? "");
  return {
    type: NotificationType.TASK_CREATED,
    to: [...listFollowers(data, projectId, taskListId), ...(source ? [source.senderId] : [])],
    names: source && {
      taskSourceMessageId: source.id,
      taskSourceMessageOwnerId: source.senderId,
      messageId: source.id,
      messageValue: source.content,
    },
  };
}

/** Returns the users who invited a user. Each invitation created a direct chat that they manage. */
const getInvitingUsers = (data: Data, userId: string) =>
  data.filter("projectPerson", { userId, role: "member" }).flatMap(({ projectId }) => {
    const project = data.get("project", projectId);
    // The invited user is the "member" of the direct chat, and the inviter its "manager". Other
    // kinds of spaces are skipped, as their managers need not have invited anyone.
    const [starter] = data.filter("projectPerson", { projectId, role: "manager" });
    return project?.projectType === "direct-chat" && starter
      ? [{ organizationId: project.organizationId, userId: starter.userId }]
      : [];
  });

function getNotificationUserFields(data: Data, userId: string) {
  const user = data.get("user", userId);
  // `trim` turns a missing first or last name into a clean result: "Ann" and "" give "Ann". If
  // both are empty, the result is "", and `||` then falls back to the email address.
  const name = user && `${user.firstName} ${user.lastName}`.trim();
  return { userId, userValue: name || user?.email };
}

/**
 * Both limits are exclusive, so a date that has already passed doesn't count as soon.
 */
const isWithinNextDay = (time: number | null) =>
  time !== null && time > Date.now() && time < Date.now() + DAY_MS;
