import { Map as Table } from "immutable";
import { defineRecord, field, listOf, number, tableOf, text } from "@/store/records";

/** A chat and its members. The store keeps each field in a separate table, not in this record. */
export const Conversation = defineRecord({
  usersList: field(listOf(text), []),
  messageIds: field(listOf(text), []),
  /** Time when each user last pressed a key in the chat, by user id. */
  usersTypingTimestamps: field(tableOf(number), Table<string, number>()),
});
