import { randomUuid } from "@/platform/randomUuid";
import { textToUuid } from "./textToUuid";

// In a file of its own, since the local service computes it, too, and has no phone's modules.
export { generateConversationId } from "./conversationId";

/** A new random id. What it is for may be named, for whoever reads the call. */
export const generateUuid = (_hint?: string): string => randomUuid();

export const getUuidFromCombinedIdsString = (text: string): string => textToUuid(text);

export const generateIntegrationId = (
  userId: string,
  organizationId: string,
  extensionId: string,
) => getUuidFromCombinedIdsString([userId, organizationId, extensionId].join("::"));
