import { defineRecord, field, text, type RecordOf } from "@/store/records";

/** An emoji with which somebody answered a message. */
export const Reaction = defineRecord({
  messageId: field(text, ""),
  userId: field(text, ""),
  /** ":name:", or with a skin tone ":name::skin-tone-2:". */
  emojiCode: field(text, ""),
});
export type Reaction = RecordOf<typeof Reaction>;
