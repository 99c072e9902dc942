import { generateConversationId } from "@/store/ids";
import { RequestStatus } from "./requestEnums";
import type { RequestType } from "./requestType";

/** Identifies a request and the object that it is about, for example "getProject::SPACE-ID". */
export type RequestId = string;

/** Id of the object that a request is about. Missing if it is about the user or the workspace. */
export type RequestObjectId = string | readonly string[] | null | undefined;

/** Joins a request type and object ids: "getProject?a=b" and "s1" become "getProject::s1?a=b". */
export function generateRequestId(requestType: RequestType, objectId?: RequestObjectId): RequestId {
  const [path = "", query] = requestType.split("?");
  const objects = [objectId ?? []].flat().map((id) => `::${id}`);
  return path + objects.join("") + (query ? `?${query}` : "");
}

/**
 * Returns the object id for the request that creates a space or conversation. For a conversation,
 * it is made of the members, because the conversation itself has no id yet.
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

/** Whether to make a request: it was never made before, has failed, or its data is outdated. */
export const isRequestRepetable = (status: RequestStatus | undefined, isDirty: boolean) =>
  !status || status === RequestStatus.FAILURE || isDirty;

/** Like `isRequestRepetable`, but also true if access to the space was lost after the request. */
export const isEntityContainedRequestRepetable = (
  status: RequestStatus | undefined,
  isDirty: boolean,
  accessLossTime: number | undefined,
  requestTime: number | undefined,
) =>
  isRequestRepetable(status, isDirty) ||
  (accessLossTime !== undefined && requestTime !== undefined && accessLossTime > requestTime);
