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

/** Milliseconds; the changes of a card may also tell a time as text. */
const time: Reader<number> = (value) =>
  number(typeof value === "string" ? Date.parse(value) : value);

const emptiedByNull: Reader<string> = (value) => text(value === null ? "" : value);

/**
 * A card. Its space, its list, its place there and the description that the card screen shows have
 * tables of their own: moves and edits change those and leave the fields here alone.
 */
export const Task = defineRecord({
  id: field(text, ""),
  status: field(oneOf(TaskStatus), TaskStatus.ACTIVE),
  name: field(text, ""),
  description: field(emptiedByNull, ""),
  creatorId: field(text),
  dueDate: field(nullable(time), null),
  startDate: field(nullable(time), null),
  isArchived: field(flag, false),
  order: field(number, 0),
  /** Percent done. */
  progress: field(number, 0),
  projectId: field(text),
  sourceMessageId: field(text),
  taskListId: field(text),
});
export type Task = RecordOf<typeof Task>;

/** What an answer of the service tells of a card. */
export const getTaskRecordFromRestResponse = (card: unknown): Partial<Task> => Task.read(card);

const ChangedLists = defineRecord({
  taskAssigneeIds: field(listOf(text)),
  taskFollowerIds: field(listOf(text)),
});

/** Sorts the changes of a card by the tables they belong to. What did not change is absent. */
export function getTaskDataFromChangedProps(id: string, changed: unknown) {
  const { order, projectId, taskListId, sourceMessageId, ...fields } = Task.read(changed);
  return {
    taskData: { ...fields, id },
    description: fields.description,
    order,
    projectId,
    taskListId,
    sourceMessageId,
    ...ChangedLists.read(changed),
  };
}
