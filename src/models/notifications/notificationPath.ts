import { EntityType } from "@/client/entityEnums";
import { i18n } from "@/i18n/i18nSetup";
import { text } from "@/store/records";
import type { NotificationExternalData } from "./Notification";
import { NotificationType } from "./notificationEnums";

const { CHECKLIST_ITEM, FILE_DATA, MESSAGE_DATA, PROJECT_DATA, TASK_DATA, TASK_LIST, USER_DATA } =
  EntityType;

/** Types of objects that a notification can be about. Its data has an id and a text for each. */
type NamedEntityType =
  | typeof CHECKLIST_ITEM
  | typeof FILE_DATA
  | typeof MESSAGE_DATA
  | typeof PROJECT_DATA
  | typeof TASK_DATA
  | typeof TASK_LIST
  | typeof USER_DATA;

interface TargetPath {
  readonly target: NamedEntityType;
  /** Types of objects that can contain the target. The last one with an id in the data counts. */
  readonly containers: readonly NamedEntityType[];
}

const path = (target: NamedEntityType, ...containers: readonly NamedEntityType[]): TargetPath => ({
  target,
  containers,
});

const targetPaths: Readonly<Record<NotificationType, TargetPath | null>> = {
  [NotificationType.TASK_CREATED]: path(TASK_DATA, PROJECT_DATA),
  [NotificationType.TASK_UPDATED]: path(TASK_DATA, TASK_LIST),
  [NotificationType.USER_ADDED_TO_PROJECT]: path(USER_DATA, PROJECT_DATA),
  [NotificationType.USER_REMOVED_FROM_PROJECT]: path(USER_DATA, PROJECT_DATA),
  [NotificationType.PROJECT_UPDATED]: path(PROJECT_DATA),
  [NotificationType.USER_ASSIGNED_TO_TASK]: path(USER_DATA, TASK_DATA),
  [NotificationType.USER_UNASSIGNED_FROM_TASK]: path(USER_DATA, TASK_DATA),
  [NotificationType.USER_ASSIGNED_TO_CHECKLIST_ITEM]: path(USER_DATA, CHECKLIST_ITEM),
  [NotificationType.USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES]: path(USER_DATA, CHECKLIST_ITEM),
  [NotificationType.TASK_LIST_CREATED]: path(TASK_LIST, PROJECT_DATA),
  [NotificationType.TASK_LIST_UPDATED]: path(TASK_LIST, PROJECT_DATA),
  [NotificationType.TASK_MESSAGE_SENT]: path(MESSAGE_DATA, TASK_DATA),
  [NotificationType.FILE_ATTACHED_TO_TASK]: path(FILE_DATA, TASK_DATA),
  [NotificationType.CONVERSATION_MESSAGE_SENT]: path(MESSAGE_DATA, PROJECT_DATA),
  [NotificationType.USER_MENTIONED]: path(MESSAGE_DATA, TASK_DATA, PROJECT_DATA),
  [NotificationType.HAIL_MENTIONED]: path(MESSAGE_DATA, TASK_DATA, PROJECT_DATA),
  [NotificationType.DUE_DATE_REMINDER]: path(TASK_DATA, PROJECT_DATA),
  [NotificationType.GLOBAL]: null,
  [NotificationType.INVITATION_JOINED]: null,
};

/**
 * Returns the object that a notification is about (the target), and the object that contains it. A
 * value is null if the notification does not contain it.
 */
export function getNotificationPathConfig(
  notificationType: NotificationType | null | undefined,
  data: NotificationExternalData,
) {
  const { target, containers = [] } =
    targetPaths[notificationType ?? NotificationType.GLOBAL] ?? {};
  const container =
    containers.length > 1 ? containers.filter((type) => data[`${type}Id`]).at(-1) : containers[0];
  return {
    targetId: target ? data[`${target}Id`] : null,
    targetValue: target ? getEntityName(target, data) : null,
    targetType: target ?? null,
    containerId: container ? data[`${container}Id`] : null,
    containerValue: container ? getEntityName(container, data) : null,
    containerType: container ?? null,
  };
}

/** Returns an object's name, or null for formatted messages, which can't be used as names. */
const getEntityName = (type: NamedEntityType, data: NotificationExternalData) =>
  text(data[`${type}Value`]) ?? null;

const entityTypeLabels: Readonly<Partial<Record<NamedEntityType, string>>> = {
  [TASK_DATA]: "notification|card",
  [PROJECT_DATA]: "notification|space",
  [TASK_LIST]: "notification|list",
};

/** Returns the translated word for a card, list or space, and an empty text for other types. */
export function getAlias(type: NamedEntityType | null): string {
  const alias = type && entityTypeLabels[type];
  return alias ? i18n.t(alias) : "";
}
