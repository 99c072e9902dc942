import { anything, defineRecord, field, text, type RecordOf } from "@/store/records";

/** What a person tells the others of a workspace about their day, such as "On holiday". */
export const UserStatus = defineRecord({
  id: field(text),
  title: field(text, ""),
  emojiCode: field(text),
  organizationId: field(text),
  userId: field(text),
  /** When the service clears it, just as that says it. */
  resetAt: field(anything),
});
export type UserStatus = RecordOf<typeof UserStatus>;
