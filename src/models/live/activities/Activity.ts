import {
  anything,
  defineRecord,
  field,
  isObject,
  number,
  oneOf,
  text,
  type RecordOf,
} from "@/store/records";

/** Operation that an entry of the history describes. */
export const BasicActivityType = {
  CREATE: "create",
  ADD: "add",
  DELETE: "delete",
  REMOVE: "remove",
  MODIFY: "modify",
} as const;
export type BasicActivityType = (typeof BasicActivityType)[keyof typeof BasicActivityType];

/** Type of the object that was changed. */
export const ActivityTargetType = {
  TASK: "task",
  PROJECT: "project",
  USER: "user",
  TASK_LIST: "task_list",
  FILE: "file",
  TAG: "tag",
  MESSAGE: "message",
  PEOPLE: "people",
  TASKS: "tasks",
} as const;
export type ActivityTargetType = (typeof ActivityTargetType)[keyof typeof ActivityTargetType];

/** Type of the object that contains the changed object. The histories of both contain the entry. */
export const ActivityContainerType = {
  TASK: "task",
  PROJECT: "project",
  TASK_LIST: "task_list",
  CHECKLIST_ITEM: "checklist_item",
} as const;
export type ActivityContainerType =
  (typeof ActivityContainerType)[keyof typeof ActivityContainerType];

/** An entry in the history of a card or space. */
export const Activity = defineRecord({
  id: field(text, ""),
  actingUserId: field(text),
  objectId: field(text),
  objectType: field(oneOf(ActivityTargetType)),
  /** A value of the changed object, such as its name. */
  objectValue: field(anything),
  /** Name of the collection from which an object was removed, such as "tasks". */
  collectionName: field(text),
  containerId: field(text),
  containerType: field(oneOf(ActivityContainerType)),
  organizationId: field(text),
  type: field(oneOf(BasicActivityType)),
  timestamp: field(number),
});
export type Activity = RecordOf<typeof Activity>;

export const getActivityRecordFromRestResponse = (activity: unknown): Activity =>
  Activity.from(
    isObject(activity) && {
      ...activity,
      actingUserId: activity.actorId,
      objectId: activity.targetId,
      objectType: activity.targetType,
      objectValue: activity.targetValue,
      timestamp: activity.createdAt,
    },
  );

/** One changed property. An entry of the type "modify" has one or more of them. */
export const ActivityChangedProp = defineRecord({
  id: field(text),
  activityId: field(text, ""),
  propertyName: field(text),
  old: field(anything),
  new: field(anything),
});
export type ActivityChangedProp = RecordOf<typeof ActivityChangedProp>;
