import { EntityStatus } from "@/client/entityEnums";
import type { Query } from "@/client/formatUrl";
import { getHiddenConversationQueryParams } from "@/models/spaces/conversations/conversations";
import { ProjectType } from "@/models/spaces/projects/Project";
import {
  OrganizationProjectsParamMetadata,
  ProjectMetadataType,
} from "@/models/spaces/projects/projectEnums";
import { getRequestTypeWithParams } from "@/store/requests/requestType";

// What the service is asked for, and the request type under which the store keeps track of it.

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

export { getHiddenConversationQueryParams };
export const getHiddenConversationsRequestType = typeOf(getHiddenConversationQueryParams);

// No screen of the phone asks for these.

export const getArchivedOrganizationProjectsQueryParams = {
  isMember: true,
  projectType: [PROJECT],
  status: EntityStatus.ARCHIVED,
};
export const fetchArchivedSpacesRequestType = typeOf(getArchivedOrganizationProjectsQueryParams);

export const getProjectWithPeopleQueryParams = { metadata: [ProjectMetadataType.PEOPLE] };
export const projectWithPeopleRequestType = getRequestTypeWithParams(
  "getProject",
  getProjectWithPeopleQueryParams,
);
