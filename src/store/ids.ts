import { randomUuid } from "../platform/randomUuid";
import { textToUuid } from "./textToUuid";

/** A new random id. What it is for may be named, for whoever reads the call. */
export const generateUuid = (_hint?: string): string => randomUuid();

export const getUuidFromCombinedIdsString = (text: string): string => textToUuid(text);

/** The id of the conversation of exactly these people: the same wherever it is computed. */
export const generateConversationId = (userIds: Iterable<string>, organizationId: string) =>
  getUuidFromCombinedIdsString(`${[...new Set(userIds)].sort().join("")}::${organizationId}`);

export const generateIntegrationId = (
  userId: string,
  organizationId: string,
  extensionId: string,
) => getUuidFromCombinedIdsString([userId, organizationId, extensionId].join("::"));
