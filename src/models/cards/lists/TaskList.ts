import { defineRecord, field, flag, number, text, type RecordOf } from "@/store/records";

/** A list of cards, as the service sends it. The store has a separate table for each field. */
export const TaskList = defineRecord({
  id: field(text, ""),
  name: field(text, ""),
  projectId: field(text),
  /** Lists of a space are shown in ascending order of this value. */
  order: field(number),
  isArchived: field(flag, false),
});
export type TaskList = RecordOf<typeof TaskList>;
