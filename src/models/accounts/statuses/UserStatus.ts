import { anything, defineRecord, field, text, type RecordOf } from "@/store/records";

/** A message such as "On holiday", which a user shows to the other users of a workspace. */
export const UserStatus = defineRecord({
  id: field(text),
  title: field(text, ""),
  emojiCode: field(text),
  organizationId: field(text),
  userId: field(text),
  /** Time when the service clears the status. Not validated, because the app does not use it. */
  resetAt: field(anything),
});
export type UserStatus = RecordOf<typeof UserStatus>;
