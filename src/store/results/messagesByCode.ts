import { HumanMessageKind } from "./actionResult";

type Message = string | { readonly text: string; readonly kind: HumanMessageKind };

const createMessageFactory = (kind: HumanMessageKind) => (text: string) => ({ text, kind });
const success = createMessageFactory(HumanMessageKind.success);
const information = createMessageFactory(HumanMessageKind.information);
const warning = createMessageFactory(HumanMessageKind.warning);

/** Messages to the user by result code. A plain string is an error message. */
const messages = {
  // General errors
  missingActionResultCodeButOk: warning("Action was successful but action code is missing"),
  missingActionResultCodeButFail: warning("Action failed and action code is missing"),
  FETCH_ERROR: "Fetch error",
  ConnectionError: "We couldn't connect to our server - give another try in a few minutes.",

  // Sign-in, sign-up and passwords
  "CLIENT_ERROR: Unauthorized client.restApiClient.userAuthenticateWithCookie":
    "Your email and password didn't match. Please try again.",
  "CLIENT_ERROR: Account deleted client.restApiClient.userAuthenticateWithCookie":
    "Your account has been deleted",
  "CLIENT_ERROR: Email already in use client.restApiClient.userRegister":
    "This account already exists. Try to reset your password.",
  "CLIENT_ERROR: ERROR_DUPLICATE_USER client.restApiClient.userRegister":
    "This email is already registered",
  "CLIENT_ERROR: ERROR_VALIDATION_FAILED client.restApiClient.userRegister":
    "You must provide valid email and password",
  "CLIENT_ERROR: ERROR_OBJECT_NOT_FOUND onSendEmailWithPasswordChangeLinkFailure":
    "Email address not found",
  "CLIENT_ERROR: Email already in use onCheckIfEmailExistFailure": "This email is already in use",
  onCheckIfEmailExistSuccess: "This email address does not exist",
  "gapi.signIn": "Something went wrong and you can't sign in. Please try again later.",
  onSignInWithGoogleAccountFailure:
    "Something went wrong and you can't sign in. Please try again later.",
  "gapi.signInSafeError": "",
  "gapi.signUp": "Something went wrong and you can't sign up. Please try again later.",
  onSignUpWithGoogleAccountFailure:
    "Something went wrong and you can't sign up. Please try again later.",
  "gapi.signUpSafeError": "",
  onInvitedUserSetPasswordFailure:
    "Something went wrong and you can't sign up. Please try again later.",
  onPopUpBlocked: warning(
    "Your browser blocks popup windows. Please disable popup blockers for this site.",
  ),
  "CLIENT_ERROR: ERROR_PASSWORD_CHANGE_FORBIDDEN onPasswordChangeFailure":
    "Please provide correct current password",
  "CurrentUserModel/onPasswordChangeSuccess": success("Your password is changed"),
  "CurrentUserModel/onPasswordChangeFailure":
    "Something went wrong and we can’t change your password. Please try again later.",
  "CLIENT_ERROR: ERROR_VALIDATION_FAILED onEmailChangeFailure":
    "Please enter a valid email address",
  "CLIENT_ERROR: CURRENT_PASSWORD_DOES_NOT_MATCH onEmailChangeFailure":
    "Please enter a correct password",
  "CLIENT_ERROR: ERROR_DUPLICATE_USER onEmailChangeFailure":
    "This email address is already registered",

  // Profile, account and statuses
  onUpdateUserFailure: "Something went wrong and we can’t update your profile",
  onUpdateNotificationSettingsFailure:
    "Something went wrong and we can’t change your notifications preferences. Please try again later.",
  onSendUserFeedback: "Something went wrong and we could not send your feedback",
  onFetchOrganizationUserStatusesFailure: "Something went wrong and we can't fetch user statuses",
  onSetUserStatusFailure: "Something went wrong and we can't set your status",
  onRemoveUserStatusFailure: "Something went wrong and we can't remove your status",
  onDeleteAccountSuccess: success("Your account has been deleted."),
  onDeleteAccountForbidden:
    "Please pass workspace ownership to someone else before deleting your account",
  onDeleteAccountFailed: "Error while deleting your account. Try again later.",

  // Workspaces, members and invitations
  onRegisterOrganizationFailure: "Something went wrong and we can’t create new workspace",
  onUpdateWorkspaceFailure: "Something went wrong and we can’t update this workspace",
  onUpdateWorkspaceLogoFailure: "Error while uploading workspace logo",
  onDeactivateUserFromOrganizationFailure:
    "Something went wrong and we can’t delete user from workspace.",
  onUpdateUserRoleFailure: "Something went wrong and we can't update user's role",
  onUpdateUserRoleSuccess: success("Successfully updated user's workspace role"),
  onFetchCurrentUserOrganizationRolesFailure:
    "Something went wrong and we can't fetch your organization roles",
  onInviteUserToConversationFailure:
    "Something went wrong and we can’t invite user to conversation",
  onInviteUserToConversationAlreadyExists: "This user already is a member of your workspace.",
  onResendInvitationSuccess: success("Invitation to workspace sent successfully"),
  onResendInvitationFailure: "Something went wrong and we can't resend invitation",
  onResendInvitationFailureTooManyRequests:
    "Too many invitation requests at once. Please wait a few minutes.",
  onGenerateInvitationLinkFailure: "Something went wrong and we can't generate invitation link",
  onInviteGuestsToOrganization: "Something went wrong and we can't invite guests to organization",
  onRemoveGuestFromAllSpacesFailure: "Something went wrong and we can't remove guest from spaces",
  onFetchOrganizationProjectsFailure:
    "Something went wrong and we can’t fetch data from your workspace",

  // Spaces and conversations
  onProjectCreateFailure: "Something went wrong and we can’t create your project",
  onProjectUpdateFailure: "Something went wrong and we can’t update your project",
  onSetIsConversationVisibleFailure:
    "Could not save your menu team members list visibility preferences",
  copySpace: "Something went wrong and we couldn't copy space",
  getExportedData: "Something went wrong and we couldn't export space as a csv file.",
  onFetchProjectListsDataFailure: "Something went wrong and we can't fetch project lists",
  onFetchProjectTasksDataFailure: "Something went wrong and we can't fetch project tasks",
  getOrganizationProjectsPeople: "Something went wrong and we couldn't get people in projects.",
  getOrganizationProjectsHaveUnreadMessages:
    "Something went wrong and we couldn't get projects with unread messages.",
  getOrganizationProjectsFailure: "Something went wrong and we couldn't fetch necessary data.",
  onFetchProjectFailure: "Something went wrong and we couldn't fetch necessary data.",
  onFetchCustomFieldsFailure: "Something went wrong and we couldn't fetch necessary data.",
  onFetchCustomRelationFailure: "Something went wrong and we couldn't fetch necessary data.",
  getUserInOrganizationJobStatusesFailure:
    "Something went wrong and we couldn't fetch necessary data.",
  getConversationSettingsFailure:
    "Something went wrong and we couldn't fetch your conversation settings.",
  onFetchUserInitialData: "Something went wrong and we couldn't fetch initial data.",
  "RequestModel/onFetchLatestActiveUserConversationsFailure":
    "Something went wrong and we cannot get you latest active conversations",
  "RequestModel/onFetchUserLatestVisitedTasksFailure":
    "Something went wrong and we cannot get your latest visited tasks",
  onCreateProjectGroupFailure: "Something went wrong and we couldn't create Spaces group.",
  onFetchPersonalProjectStructure:
    "Something went wrong and we couldn't fetch your Spaces structure.",
  onUpdateProjectGroup: "Something went wrong and we couldn't update Spaces group.",
  onMoveProjectInStructure: "Something went wrong and we couldn't update Space order.",

  // Cards, lists, checklists and tags
  onTaskCreateFailure: "Something went wrong and we can’t create your task",
  onTaskUpdateFailure: "Something went wrong and we can’t update your task",
  onCopyCardFailure: "Could not copy card",
  onCopyCardSuccess: success("You've successfully copied card"),
  onCreateListFailure: "Something went wrong and we can’t create list",
  onUpdateListFailure: "Something went wrong and we can’t update list",
  onCopyListFailure: "Something went wrong and we can’t copy this list",
  onMoveAllTasksInListFailure: "Something went wrong and we can’t move tasks from this list",
  onAddItemToChecklistFailure: "Something went wrong and we can’t create checklist item",
  onRemoveItemFromChecklistFailure: "Something went wrong and we can’t remove checklist item",
  onUpdateChecklistItemFailure: "Something went wrong and we can’t update checklist item",
  "ChecklistsModel/onMoveChecklistItem": "Something went wrong and we can't move checklist item",
  "ChecklistsModel/onRemoveChecklistItemAssignee":
    "Something went wrong and we can't remove assignee from checklist item",
  "ChecklistsModel/onAddChecklistItemAssignee":
    "Something went wrong and we can't add assignee to checklist item",
  onConvertChecklistItemToCard: success(
    "You successfully converted selected checklist item to a card",
  ),
  onTagCreate: "Something went wrong and we can’t create tag",
  onDeleteTag: "Something went wrong and we can’t delete tag",
  onUpdateTag: "Something went wrong and we can’t update tag",
  onTagAttach: "Something went wrong and we can’t attach tag",
  onTagDetach: "Something went wrong and we can’t detach tag",

  // Chat and files
  onSendMessage: "Could not send message",
  onUpdateMessage: "Could not update message",
  onMessageDeleteFailure: "Something went wrong and we can’t delete this message",
  onAddMessageReaction: "Could not send reaction",
  "MessagesModel/onDeleteLinkPreviewFailure":
    "Something went wrong and we can’t hide link preview. Please try again later.",
  "FilesModel/onUploadFileFailure":
    "Something went wrong and we can’t send your file. Please try again later.",
  "FilesModel/onDeleteFileFailure":
    "Something went wrong and we can’t delete your file. Please try again later.",

  // Notifications
  onUpdateNotificationFailure: "Something went wrong and we can't archive notification",
  archiveUserInOrganizationNotifications:
    "Something went wrong and we couldn't archive your notifications.",
  archiveUserInOrganizationNotificationsSuccess: success(
    "Successfully archived your notifications.",
  ),
  archiveUserInOrganizationNotificationsLoading: information(
    "We've started archiving your notifications.",
  ),
  onFetchNotificationsFailure: "Something went wrong and we couldn't fetch notifications.",
  onFetchUnreadNotificationsFailure: "Something went wrong and we couldn't fetch notifications.",
  onFetchUserLatestNotificationCenterDisplaysFailure:
    "Something went wrong and we couldn't fetch notifications.",

  // Extensions, integrations, views and apps
  onSetIsExtensionEnabledForOrganizationFailure:
    "Something went wrong and we can’t update extension status",
  deleteExtensionRelation: "Something went wrong and we can’t update extension data",
  updateExtensionRelation: "Something went wrong and we can’t update extension data",
  updateInviteTokenFailure: "Something went wrong and we couldn't generate invitation token.",
  updateTaskVoteFailure: "Something went wrong and we couldn't create vote for a task.",
  updateInviteTokenSuccess: success("Generated new invitation link."),
  onSetExtensionCustomFieldValueFailure: "Something went wrong and we can't update this field",
  onSetExtensionCustomFieldValueSuccess: success("Field updated successfully"),
  onConfirmIntegrationStatusFailure:
    "Something went wrong and we couldn't confirm integration status.",
  onAuthorizeOAuth2Failure: "Something went wrong and we can't authorize: {{errorMessage}}",
  onLoadOAuthClientDataFailure: "Something went wrong and we can't fetch OAuth2 client",
  deauthorizeOAuth1: "Something went wrong and we can't deauthorize",
  joinChatWithMeForbidden: "Invitation token has expired.",
  joinChatWithMeFailed: "Something went wrong with joining invitation link.",
  getChatWithMeInvitationDataFailed: "Something went wrong and we couldn't get invitation data.",
  getChatWithMeInvitationDataForbidden: "Invitation token has expired.",
  createLinkedViewSettingsForBaseViewFailure: "Cannot create views. Please try again later.",
  updateViewSettingsBodyFailure: "Something went wrong and we can't update view settings.",
  deleteViewSettingsByIdFailure: "Something went wrong and we can't delete view.",
  onFetchUserApps: "Something went wrong and we couldn't fetch user applications.",
  onCreateUserApp: "Something went wrong and we couldn't create app.",
  onUpdateUserApp: "Something went wrong and we couldn't update app.",
  onDeleteUserApp: "Something went wrong and we couldn't delete app.",
  onRegenerateSecret: "Something went wrong and we couldn't regenerate your client secret.",
  onRegenerateSecretSuccess: success("Generated new client secret."),
  onAddAppCollaborator: "Something went wrong and we couldn't add collaborator to your app.",
  onInviteAppCollaborator: "Something went wrong and we couldn't invite collaborator to your app.",
  onRemoveAppCollaborator:
    "Something went wrong and we couldn't remove collaborator from your app.",
} satisfies Readonly<Record<string, Message>>;

export const messagesByCode: Readonly<Record<string, Message>> = messages;

/** Code for which there is a message. In "CLIENT_ERROR: REASON code", it is the last word. */
export type MessageCode<Key = keyof typeof messages> =
  Key extends `${string}: ${string} ${infer Code}` ? Code : Key;
