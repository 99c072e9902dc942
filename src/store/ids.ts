import { randomUuid } from "../platform/randomUuid";
import { textToUuid } from "./textToUuid";

/** A new random id. What it is for may be named, for whoever reads the call. */
export const generateUuid = (_hint?: string): string => randomUuid();

export const getUuidFromCombinedIdsString = (text: string): string => textToUuid(text);

/** A hash takes a phone some tenths of a millisecond, and lists ask for every conversation again. */
const conversationIds = new Map<string, string>();

/** The id of the conversation of exactly these people: the same wherever it is computed. */
export function generateConversationId(userIds: Iterable<string>, organizationId: string): string {
  const text = `${[...new Set(userIds)].sort().join("")}::${organizationId}`;
  const id = conversationIds.get(text) ?? getUuidFromCombinedIdsString(text);
  conversationIds.set(text, id);
  return id;
}

export const generateIntegrationId = (
  userId: string,
  organizationId: string,
  extensionId: string,
) => getUuidFromCombinedIdsString([userId, organizationId, extensionId].join("::"));
