import { formatUrl, type Query } from "@/client/formatUrl";

/** Names of the service operations whose status the app tracks. */
const names = [
  "createChecklistItem",
  "removeChecklistItem",
  "updateChecklistItem",
  "moveChecklistItem",
  "convertChecklistItemToCard",
  "addChecklistItemAssignee",
  "removeChecklistItemAssignee",

  "authenticateWithCookie",
  "authenticateToOpenIdWithCookie",
  "registerWithPassword",
  "registerWithOpenId",
  "resetPasswordForUserEmail",
  "emailUpdate",
  "changePasswordForToken",
  "changePassword",
  "passwordUpdate",
  "checkIfEmailExists",
  "deleteCurrentUser",
  "updateCurrentUser",
  "onSendUserFeedback",

  "getOrganizations",
  "createOrganization",
  "updateOrganization",
  "getOrganization",
  "getOrganizationPeople",
  "createWorkspace",
  "deactivateUserFromOrganization",
  "reactivateUserFromOrganization",
  "updateUserRole",
  "getUserOrganizationRoles",
  "inviteUserToOrganization",
  "inviteUsersToConversations",
  "inviteGuestsToOrganization",
  "resendInvitationToOrganization",
  "generateInvitationLink",

  "getOrganizationProjectsGuestInProject",
  "deleteGuestFromAllSpaces",

  "authorizeOAuth2",
  "getOauthClientData",
  "regenerateOauthClientSecret",
  "redirectToAuthorizeOAuth1",
  "authorizeOAuth1",
  "fetchOAuth1AuthorizedApplications",
  "deauthorizeOAuth1",

  "createFile",
  "removeFile",
  "fetchContainerFiles",

  "createList",
  "updateList",
  "addUserToTaskListFollowers",
  "removeTaskListFollower",
  "copyListWithTasks",
  "getListTasks",
  "moveAllTasksInList",

  "sendMessage",
  "updateMessage",
  "removeMessage",
  "updateMessageRead",
  "updateMessageKeyPress",
  "addMessageReaction",
  "removeMessageReaction",
  "getMessagesMetadata",
  "getMessageBoard",
  "initiallyFetchChatItems",
  "fetchMoreChatItems",
  "getLatestActiveUserConversations",

  "getLinkMetadata",
  "deleteLinkPreview",

  "deleteUserPushDevice",
  "getDeviceId",
  "updateUserPushDevice",
  "archiveUserNotifications",
  "updateNotification",
  "updateNotificationsSettings",
  "getUserNotifications",
  "getUserUnreadNotifications",
  "getUserAllUnreadNotifications",
  "readObjectUserUnreadNotifications",
  "readAllUserUnreadNotifications",
  "getNotificationsSettings",
  "setChatNotificationSettingsType",
  "fetchChatNotificationSettingsTypes",
  "archiveUserInOrganizationNotifications",
  "getUserLatestAllNotificationCenterDisplays",

  "createProject",
  "updateProject",
  "addUserToProjectPeople",
  "updateProjectPeopleRole",
  "removeProjectPeopleRole",
  "addUserToProjectFollowers",
  "removeProjectFollower",
  "setProjectLatestVisist",
  "getProject",
  "updateConversationVisibility",
  "copySpace",
  "createConversationIfDoesNotExist",
  "getOrganizationProjectsPeople",
  "getOrganizationProjects",
  "getOrganizationProjectsHaveUnreadMessages",
  "getConversationSettings",

  "getProjectViewData",
  "getConversationViewData",
  "getProjectLists",
  "getProjectTasks",
  "getProjectListsAndTasks",
  "getArchivedProjectsViewData",
  "getUserInitialData",
  "getExportedData",

  "getUserProjectSettings",
  "updateUserProjectSettings",

  "getOrganizationTags",
  "createTag",
  "deleteTag",
  "updateTag",
  "attachTagToTask",
  "detachTagFromTask",
  "getOrganizationTagsOverview",

  "createTask",
  "updateTask",
  "addUserToTaskPeople",
  "removeTaskPeopleRole",
  "addUserToTaskFollowers",
  "removeTaskFollower",
  "addTaskAttachment",
  "removeTaskAttachment",
  "copyTask",
  "getTaskDetails",
  "getUserLatestVisitedTasks",

  "getOrganizationExtensions",
  "updateExtensionStatusInOrganization",
  "updateExtensionRelation",
  "deleteExtensionRelation",
  "fetchCustomRelation",
  "getCustomFields",
  "updateCustomFields",

  "fetchIntegrations",
  "confirmIntegrations",

  "getOrganizationUserStatuses",
  "setUserStatus",
  "deleteUserStatus",

  "subscribeActivityFeed",

  "getDidUserCloseModalUltimately",

  "joinChatWithMe",
  "getChatWithMeInvitationData",

  "createUserApp",
  "getUserApps",
  "updateUserApp",
  "deleteUserApp",
  "addUserAppCollaborator",
  "removeUserAppCollaborator",
  "inviteUserAppCollaborator",

  "getUserInOrganizationJobStatuses",

  "createLinkedViewSettingsForBaseView",
  "createViewSettingsWithLinkedSettings",
  "getViewSettings",
  "getViewSettingsById",
  "deleteViewSettings",
  "deleteViewSettingsById",
  "updateViewSettings",
  "updateViewSettingsBody",
  "createViewSettingsLink",
  "deleteViewSettingsLink",

  "getPersonalProjectStructure",
  "createProjectGroup",
  "updateProjectGroup",
  "deleteProjectGroup",
  "moveProjectInStructure",
] as const;

export type RequestTypeName = (typeof names)[number];

export const RequestType = Object.fromEntries(names.map((name) => [name, name])) as {
  readonly [Name in RequestTypeName]: Name;
};

/** Name of an operation. A query may follow, such as "getProject?metadata=projectPeople". */
export type RequestType = RequestTypeName | `${RequestTypeName}?${string}`;

/** Adds a query to the operation's name, so that each query is tracked as a separate request. */
export const getRequestTypeWithParams = (
  requestType: RequestTypeName,
  params?: Query,
): RequestType => formatUrl(requestType, params);
