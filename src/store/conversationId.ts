import { textToUuid } from "./textToUuid";

/** Cache of computed ids. Views need these ids often, and computing the hash is slow. */
const conversationIdCache = new Map<string, string>();

/** Returns the id of the conversation with these members. All clients compute the same id. */
export function generateConversationId(userIds: Iterable<string>, organizationId: string): string {
  const text = `${[...new Set(userIds)].sort().join("")}::${organizationId}`;
  const id = conversationIdCache.get(text) ?? textToUuid(text);
  conversationIdCache.set(text, id);
  return id;
}
