import { defineRecord, field, flag, number, text, type RecordOf } from "@/store/records";

export const ChecklistItem = defineRecord({
  id: field(text, ""),
  name: field(text, ""),
  isChecked: field(flag, false),
  /** Created on this device, and not seen since. */
  wasJustCreated: field(flag, false),
  order: field(number, 0),
});
export type ChecklistItem = RecordOf<typeof ChecklistItem>;
