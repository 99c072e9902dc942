import { EntityStatus } from "@/client/entityEnums";
import type { Query } from "@/client/formatUrl";
import { ProjectType } from "@/models/spaces/projects/Project";
import {
  OrganizationProjectsParamMetadata,
  ProjectMetadataType,
} from "@/models/spaces/projects/projectEnums";
import { getRequestTypeWithParams } from "@/store/requests/requestType";

// How the service is asked for spaces and conversations, and the request type under which the store
// keeps track of that.

const { PROJECT, DIRECT_CHAT, GROUP_CHAT } = ProjectType;
const { PEOPLE, UNREAD_MESSAGES } = OrganizationProjectsParamMetadata;

const typeOf = (params: Query) => getRequestTypeWithParams("getOrganizationProjects", params);

/** The spaces of which the person is a member, and whether each has unread messages. */
export const getOrganizationProjectsWithUnreadMessagesQueryParams = {
  isMember: true,
  projectType: [PROJECT],
  status: EntityStatus.EXISTS,
  metadata: [UNREAD_MESSAGES],
};
export const organizationProjectsWithUnreadMessagesRequestType = typeOf(
  getOrganizationProjectsWithUnreadMessagesQueryParams,
);

/** The same spaces once more, with the person's rights there. No loader shows for this request. */
export const getReturnedSpacesQueryParams = {
  isMember: true,
  projectType: [PROJECT],
  status: EntityStatus.EXISTS,
  metadata: [PEOPLE],
};

/** The spaces that the person can join. */
export const getAvailableOrganizationProjectsQueryParams = {
  isMember: false,
  projectType: [PROJECT],
  status: EntityStatus.EXISTS,
};
export const fetchAvailableSpacesRequestType = typeOf(getAvailableOrganizationProjectsQueryParams);

/** The conversations that the person has not hidden. */
export const organizationDirectAndGroupChatQueryParams = {
  projectType: [DIRECT_CHAT, GROUP_CHAT],
  isMember: true,
  isVisible: true,
  metadata: [PEOPLE],
};
export const fetchOrganizationProjectsRequestType = typeOf(
  organizationDirectAndGroupChatQueryParams,
);

/** The conversations that the person has hidden. */
export const getHiddenConversationQueryParams = {
  projectType: [GROUP_CHAT, DIRECT_CHAT],
  isMember: true,
  isVisible: false,
  metadata: [PEOPLE],
};
export const getHiddenConversationsRequestType = typeOf(getHiddenConversationQueryParams);

/** The spaces that were put away. No screen of the phone asks for them. */
export const getArchivedOrganizationProjectsQueryParams = {
  isMember: true,
  projectType: [PROJECT],
  status: EntityStatus.ARCHIVED,
};
export const fetchArchivedSpacesRequestType = typeOf(getArchivedOrganizationProjectsQueryParams);

/** One space or conversation, and who belongs to it. */
export const getProjectWithPeopleQueryParams = { metadata: [ProjectMetadataType.PEOPLE] };
export const projectWithPeopleRequestType = getRequestTypeWithParams(
  "getProject",
  getProjectWithPeopleQueryParams,
);
