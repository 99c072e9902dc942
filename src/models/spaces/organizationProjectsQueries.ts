import { EntityStatus } from "@/client/entityEnums";
import type { Query } from "@/client/formatUrl";
import { ProjectType } from "@/models/spaces/projects/Project";
import {
  OrganizationProjectsParamMetadata,
  ProjectMetadataType,
} from "@/models/spaces/projects/projectEnums";
import { getRequestTypeWithParams } from "@/store/requests/requestType";

// Query parameters for fetching projects. The request types identify the requests in the store.

const { PROJECT, DIRECT_CHAT, GROUP_CHAT } = ProjectType;
const { PEOPLE, UNREAD_MESSAGES } = OrganizationProjectsParamMetadata;

const getRequestType = (params: Query) =>
  getRequestTypeWithParams("getOrganizationProjects", params);

/** Spaces that the user has joined, and whether each of them has unread messages. */
export const getOrganizationProjectsWithUnreadMessagesQueryParams = {
  isMember: true,
  projectType: [PROJECT],
  status: EntityStatus.EXISTS,
  metadata: [UNREAD_MESSAGES],
};
export const organizationProjectsWithUnreadMessagesRequestType = getRequestType(
  getOrganizationProjectsWithUnreadMessagesQueryParams,
);

/**
 * Spaces that the user has joined, and their members. There is no constant for the request type,
 * because no view shows whether this request is loading.
 */
export const joinedSpacesQueryParams = {
  isMember: true,
  projectType: [PROJECT],
  status: EntityStatus.EXISTS,
  metadata: [PEOPLE],
};

/** Spaces that the user can join. */
export const getAvailableOrganizationProjectsQueryParams = {
  isMember: false,
  projectType: [PROJECT],
  status: EntityStatus.EXISTS,
};
export const fetchAvailableSpacesRequestType = getRequestType(
  getAvailableOrganizationProjectsQueryParams,
);

/** Conversations that the user has not hidden. */
export const organizationDirectAndGroupChatQueryParams = {
  projectType: [DIRECT_CHAT, GROUP_CHAT],
  isMember: true,
  isVisible: true,
  metadata: [PEOPLE],
};
export const fetchOrganizationProjectsRequestType = getRequestType(
  organizationDirectAndGroupChatQueryParams,
);

/** Conversations that the user has hidden. */
export const getHiddenConversationQueryParams = {
  projectType: [GROUP_CHAT, DIRECT_CHAT],
  isMember: true,
  isVisible: false,
  metadata: [PEOPLE],
};
export const getHiddenConversationsRequestType = getRequestType(getHiddenConversationQueryParams);

/** Archived spaces of the user. No screen of this app fetches them. */
export const getArchivedOrganizationProjectsQueryParams = {
  isMember: true,
  projectType: [PROJECT],
  status: EntityStatus.ARCHIVED,
};
export const fetchArchivedSpacesRequestType = getRequestType(
  getArchivedOrganizationProjectsQueryParams,
);

/** One space or conversation, and its members. */
export const getProjectWithPeopleQueryParams = { metadata: [ProjectMetadataType.PEOPLE] };
export const projectWithPeopleRequestType = getRequestTypeWithParams(
  "getProject",
  getProjectWithPeopleQueryParams,
);
