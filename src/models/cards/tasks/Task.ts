import {
  defineRecord,
  field,
  flag,
  listOf,
  nullable,
  number,
  oneOf,
  text,
  type Reader,
  type RecordOf,
} from "@/store/records";
import { TaskStatus } from "./taskEnums";

/** Reads a time in milliseconds. Some feed messages contain the time as text instead. */
const time: Reader<number> = (value) =>
  number(typeof value === "string" ? Date.parse(value) : value);

const nullAsEmptyText: Reader<string> = (value) => text(value === null ? "" : value);

/** A card. Its space, list, position and description may be outdated: use their own tables. */
export const Task = defineRecord({
  id: field(text, ""),
  status: field(oneOf(TaskStatus), TaskStatus.ACTIVE),
  name: field(text, ""),
  description: field(nullAsEmptyText, ""),
  creatorId: field(text),
  dueDate: field(nullable(time), null),
  startDate: field(nullable(time), null),
  isArchived: field(flag, false),
  order: field(number, 0),
  /** In percent, from 0 to 100. */
  progress: field(number, 0),
  projectId: field(text),
  sourceMessageId: field(text),
  taskListId: field(text),
});
export type Task = RecordOf<typeof Task>;

export const getTaskRecordFromRestResponse = (card: unknown): Partial<Task> => Task.read(card);

const AssigneesAndFollowers = defineRecord({
  taskAssigneeIds: field(listOf(text)),
  taskFollowerIds: field(listOf(text)),
});

/** Groups changed card fields by the table that stores them. Unchanged fields are undefined. */
export function getTaskDataFromChangedProps(id: string, changed: unknown) {
  const { order, projectId, taskListId, sourceMessageId, ...fields } = Task.read(changed);
  return {
    taskData: { ...fields, id },
    description: fields.description,
    order,
    projectId,
    taskListId,
    sourceMessageId,
    ...AssigneesAndFollowers.read(changed),
  };
}
