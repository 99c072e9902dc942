import { defineRecord, field, text, type RecordOf } from "@/store/records";

/** An emoji with which a user has reacted to a message. */
export const Reaction = defineRecord({
  messageId: field(text, ""),
  userId: field(text, ""),
  /** ":name:", or ":name::skin-tone-2:" if the emoji has a skin tone. */
  emojiCode: field(text, ""),
});
export type Reaction = RecordOf<typeof Reaction>;
