import { generateConversationId } from "@/store/ids";
import { RequestStatus } from "./requestEnums";
import type { RequestType } from "./requestType";

/** A kind of operation together with what it concerns. */
export type RequestId = string;

/** What a request concerns: an object, several, or nothing for the person or workspace as such. */
export type RequestObjectId = string | readonly string[] | null | undefined;

/** Joins both into one id; the query, if there is one, goes to its end. */
export function generateRequestId(requestType: RequestType, objectId?: RequestObjectId): RequestId {
  const [path = "", query] = requestType.split("?");
  const objects = [objectId ?? []].flat().map((id) => `::${id}`);
  return path + objects.join("") + (query ? `?${query}` : "");
}

/**
 * Under which object id the making of a space or conversation is tracked: a conversation is known by
 * its people before it has an id.
 */
export function generateCreateProjectRequestId(
  currentUserId: string,
  projectId: string,
  projectType: string,
  memberIds: readonly string[],
  organizationId: string,
): string {
  if (projectType === "direct-chat") {
    const partner = memberIds.find((id) => id !== currentUserId) ?? currentUserId;
    return [projectType, partner, organizationId].join("::");
  }
  return projectType === "group-chat"
    ? [projectType, generateConversationId(memberIds, organizationId)].join("::")
    : projectId;
}

/** Whether a fetch is worth doing: never done, failed, or marked to be done again. */
export const isRequestRepetable = (status: RequestStatus | undefined, isDirty: boolean) =>
  !status || status === RequestStatus.FAILURE || isDirty;

/** The same for what lies in a space: once the person has lost access to it, it is fetched anew. */
export const isEntityContainedRequestRepetable = (
  status: RequestStatus | undefined,
  isDirty: boolean,
  accessLossTime: number | undefined,
  requestTime: number | undefined,
) =>
  isRequestRepetable(status, isDirty) ||
  (accessLossTime !== undefined && requestTime !== undefined && accessLossTime > requestTime);
