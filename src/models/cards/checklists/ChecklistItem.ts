import { defineRecord, field, flag, number, text, type RecordOf } from "@/store/records";

export const ChecklistItem = defineRecord({
  id: field(text, ""),
  name: field(text, ""),
  isChecked: field(flag, false),
  /** Whether the item was created on this device, and the user has not seen it in the list yet. */
  wasJustCreated: field(flag, false),
  order: field(number, 0),
});
export type ChecklistItem = RecordOf<typeof ChecklistItem>;
