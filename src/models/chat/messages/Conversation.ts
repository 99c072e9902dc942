import { Map as Table } from "immutable";
import { defineRecord, field, listOf, number, tableOf, text } from "@/store/records";

/** A chat with those who take part in it. The phone keeps each of these in a table of its own. */
export const Conversation = defineRecord({
  usersList: field(listOf(text), []),
  messageIds: field(listOf(text), []),
  /** By person, when they last pressed a key. */
  usersTypingTimestamps: field(tableOf(number), Table<string, number>()),
});
