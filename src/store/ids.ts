import { randomUuid } from "@/platform/randomUuid";
import { textToUuid } from "./textToUuid";

// Defined in its own file for the local service, which can't load React Native modules.
export { generateConversationId } from "./conversationId";

/** Returns a new random id. The argument only tells readers of the code what the id is for. */
export const generateUuid = (_hint?: string): string => randomUuid();

export const getUuidFromCombinedIdsString = (text: string): string => textToUuid(text);

export const generateIntegrationId = (
  userId: string,
  organizationId: string,
  extensionId: string,
) => getUuidFromCombinedIdsString([userId, organizationId, extensionId].join("::"));
