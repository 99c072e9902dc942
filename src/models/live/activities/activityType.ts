/*
 * Derives the type of a history entry by joining its operation, container, object and changed
 * property into a key and looking that key up in a table. Which parts go into the key depends on
 * the operation. An entry that modifies an object gives a list of types, one per changed property,
 * while other entries give a single type. Visibility in chats is a second step, which checks the
 * derived types against a separate list.
 */
import { BasicActivityType, type Activity, type ActivityChangedProp } from "./Activity";

/**
 * Keys consist of the operation, the container type (if it matters), the object type and, for
 * "modify", the changed property. "TASK_LABEL_CHANGED" means that a card was moved to another list.
 */
const activityTypes = {
  "create task": "TASK_CREATED",
  "create project": "PROJECT_CREATED",
  "add project task": "TASK_ADDED_TO_PROJECT",
  "add project message": "MESSAGE_ADDED_TO_PROJECT",
  "add project user": "PERSON_ADDED_TO_PROJECT",
  "add task user": "TASK_ASSIGNEE_ADDED",
  "add task message": "MESSAGE_ADDED_TO_TASK",
  "add task tag": "TAG_ADDED_TO_TASK",
  "modify task startDate": "TASK_STARTDATE_CHANGED",
  "modify task dueDate": "TASK_DUEDATE_CHANGED",
  "modify task name": "TASK_NAME_CHANGED",
  "modify task description": "TASK_DESCRIPTION_CHANGED",
  "modify task progress": "TASK_PROGRESS_ESTIMATE_CHANGED",
  "modify task status": "TASK_STATUS_CHANGED",
  "modify task projectId": "TASK_PROJECT_CHANGED",
  "modify task isArchived": "TASK_ARCHIVED_CHANGED",
  "modify task taskListId": "TASK_LABEL_CHANGED",
  "modify task agile.estimatedEffort": "CARD_ESTIMATES_CHANGED",
  "modify project name": "PROJECT_NAME_CHANGED",
  "modify project description": "PROJECT_DESCRIPTION_CHANGED",
  "modify project code": "PROJECT_CODE_CHANGED",
  "modify project color": "PROJECT_COLOR_CHANGED",
  "modify project startDate": "PROJECT_STARTDATE_CHANGED",
  "modify project dueDate": "PROJECT_DUEDATE_CHANGED",
  "modify project status": "PROJECT_STATUS_CHANGED",
  "remove task user": "TASK_ASSIGNEE_REMOVED",
  "remove project people": "PROJECT_PERSON_REMOVED",
  "remove project tasks": "PROJECT_TASK_REMOVED",
} as const;
/**
 * Widens the keys to plain strings, so that a key built at run time can be looked up without a
 * cast.
 */
const activityTypeByKey: ReadonlyMap<string, ActivityType> = new Map(Object.entries(activityTypes));

/**
 * A new value in the table extends this union by itself, but chats show it only once it is also in
 * `visibleActivityTypes`.
 */
export type ActivityType = (typeof activityTypes)[keyof typeof activityTypes];

/** Types of the history entries that chats show. */
export const visibleActivityTypes: readonly (ActivityType | undefined)[] = [
  "TASK_CREATED",
  "TASK_STATUS_CHANGED",
  "TASK_ARCHIVED_CHANGED",
  "TASK_PROGRESS_ESTIMATE_CHANGED",
  "TASK_STARTDATE_CHANGED",
  "TASK_DUEDATE_CHANGED",
  "TASK_PROJECT_CHANGED",
  "TASK_LABEL_CHANGED",
  "CARD_ESTIMATES_CHANGED",
  "TASK_ASSIGNEE_ADDED",
  "TASK_ASSIGNEE_REMOVED",
];

type ChangedProps = readonly ActivityChangedProp[];

/** Returns the type of a history entry, or for "modify", one type for each changed property. */
export function getActivityType(
  { type, containerType, objectType, collectionName }: Activity,
  changedProps?: ChangedProps,
): ActivityType | readonly (ActivityType | undefined)[] | undefined {
  // A missing part is joined as nothing, which leaves a key that is not in the table, so the
  // result is undefined rather than an error.
  const find = (...keys: readonly (string | undefined)[]) => activityTypeByKey.get(keys.join(" "));
  switch (type) {
    // The container is left out: a new card gives "create task" whether a space or a list contains
    // it.
    case BasicActivityType.CREATE:
      return find(type, objectType);
    case BasicActivityType.ADD:
      return find(type, containerType, objectType);
    case BasicActivityType.MODIFY:
      // The result keeps the length and order of the properties, with undefined for those without
      // a type. Without properties there is no list at all, not an empty one.
      return changedProps?.length
        ? changedProps.map(({ propertyName }) => find(type, objectType, propertyName))
        : undefined;
    case BasicActivityType.REMOVE:
      // The collection takes precedence over the object type: "tasks" removed from a project gives
      // "remove project tasks", and so PROJECT_TASK_REMOVED.
      return find(type, containerType, collectionName || objectType);
    default:
      return undefined;
  }
}

/**
 * Wrapping and flattening lets a single type, a list and undefined take the same path. A modified
 * object is visible if at least one of its changed properties is. Undefined does not count, as the
 * list of visible types does not contain it.
 */
export const isActivityVisible = (activity: Activity, changedProps?: ChangedProps): boolean =>
  [getActivityType(activity, changedProps)]
    .flat()
    .some((type) => visibleActivityTypes.includes(type));
