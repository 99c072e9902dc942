import { textToUuid } from "./textToUuid";

/** A hash takes a phone some tenths of a millisecond, and lists ask for every conversation again. */
const conversationIds = new Map<string, string>();

/** The id of the conversation of exactly these people: the same wherever it is computed. */
export function generateConversationId(userIds: Iterable<string>, organizationId: string): string {
  const text = `${[...new Set(userIds)].sort().join("")}::${organizationId}`;
  const id = conversationIds.get(text) ?? textToUuid(text);
  conversationIds.set(text, id);
  return id;
}
