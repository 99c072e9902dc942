import { formatUrl, type Query } from "@/client/formatUrl";

/** The kinds of service operation that the client keeps track of; the value of each is its name. */
const names = [
  // Checklist items
  "createChecklistItem",
  "removeChecklistItem",
  "updateChecklistItem",
  "moveChecklistItem",
  "convertChecklistItemToCard",
  "addChecklistItemAssignee",
  "removeChecklistItemAssignee",

  // Sign-in and the account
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

  // Workspaces, their people and invitations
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

  // Guests
  "getOrganizationProjectsGuestInProject",
  "deleteGuestFromAllSpaces",

  // OAuth authorizations
  "authorizeOAuth2",
  "getOauthClientData",
  "regenerateOauthClientSecret",
  "redirectToAuthorizeOAuth1",
  "authorizeOAuth1",
  "fetchOAuth1AuthorizedApplications",
  "deauthorizeOAuth1",

  // Files
  "createFile",
  "removeFile",
  "fetchContainerFiles",

  // Lists
  "createList",
  "updateList",
  "addUserToTaskListFollowers",
  "removeTaskListFollower",
  "copyListWithTasks",
  "getListTasks",
  "moveAllTasksInList",

  // Messages and chat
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

  // Link previews
  "getLinkMetadata",
  "deleteLinkPreview",

  // Push devices and notifications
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

  // Spaces and conversations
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

  // View data of spaces and the workspace
  "getProjectViewData",
  "getConversationViewData",
  "getProjectLists",
  "getProjectTasks",
  "getProjectListsAndTasks",
  "getArchivedProjectsViewData",
  "getUserInitialData",
  "getExportedData",

  // A person's settings of a space
  "getUserProjectSettings",
  "updateUserProjectSettings",

  // Tags
  "getOrganizationTags",
  "createTag",
  "deleteTag",
  "updateTag",
  "attachTagToTask",
  "detachTagFromTask",
  "getOrganizationTagsOverview",

  // Cards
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

  // Extensions and custom fields
  "getOrganizationExtensions",
  "updateExtensionStatusInOrganization",
  "updateExtensionRelation",
  "deleteExtensionRelation",
  "fetchCustomRelation",
  "getCustomFields",
  "updateCustomFields",

  // Integrations
  "fetchIntegrations",
  "confirmIntegrations",

  // User statuses
  "getOrganizationUserStatuses",
  "setUserStatus",
  "deleteUserStatus",

  // Activity feed
  "subscribeActivityFeed",

  // Modals
  "getDidUserCloseModalUltimately",

  // Chat-with-me links
  "joinChatWithMe",
  "getChatWithMeInvitationData",

  // User apps
  "createUserApp",
  "getUserApps",
  "updateUserApp",
  "deleteUserApp",
  "addUserAppCollaborator",
  "removeUserAppCollaborator",
  "inviteUserAppCollaborator",

  // Background jobs
  "getUserInOrganizationJobStatuses",

  // View settings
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

  // A person's grouping of spaces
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

/** A kind of operation, followed by "?" and its query where it was made with one. */
export type RequestType = RequestTypeName | `${RequestTypeName}?${string}`;

/** Keeps fetches of one operation apart that ask for different things. */
export const getRequestTypeWithParams = (
  requestType: RequestTypeName,
  params?: Query,
): RequestType => formatUrl(requestType, params);
