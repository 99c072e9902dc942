import { defineRecord, field, flag, number, text, type RecordOf } from "@/store/records";

/** A list of cards, as the service tells it. The state keeps each field in a table of its own. */
export const TaskList = defineRecord({
  id: field(text, ""),
  name: field(text, ""),
  projectId: field(text),
  /** The order value among the lists of the space. */
  order: field(number),
  isArchived: field(flag, false),
});
export type TaskList = RecordOf<typeof TaskList>;
