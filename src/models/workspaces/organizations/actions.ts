import { OrderedMap, type Map as Table } from "immutable";
import type { EntityStatus } from "@/client/entityEnums";
import type { PickedFile } from "@/models/chat/files/File";
import type { Project } from "@/models/spaces/projects/Project";
import { defineActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { parseEntities } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { Organization, UserInOrganizationChange } from "./Organization";
import type { OrganizationPeopleRole } from "./organizationEnums";

/** Values by user id, in the order in which lists show the users. */
export type ValuesByUser<V> = OrderedMap<string, V>;

interface RegisteredOrganization {
  readonly organizationId: string;
  readonly organization: Organization;
  readonly sampleProject: Project;
  readonly userId: string;
}

interface OrganizationPeople {
  readonly organizationId: string;
  readonly organizationPeopleRole: ValuesByUser<OrganizationPeopleRole>;
  readonly organizationPeopleStatus: ValuesByUser<EntityStatus>;
  readonly userInOrganizationIds: ValuesByUser<string>;
}

interface InvitedUser {
  readonly email: string;
  /** Id for a new user. If it is missing, the app generates one. */
  readonly userId?: string | undefined;
}

const createMembershipPayload = (userId: string, organizationId: string) => ({
  userId,
  organizationId,
});

export const organizationsActions = defineActions("OrganizationsModel", {
  onInit: () => undefined,

  onRegisterOrganization: (organizationName: string, switchToNewOrganization?: boolean) => ({
    organizationName,
    switchToNewOrganization,
  }),
  onRegisterOrganizationSuccess: (result: ActionResult<RegisteredOrganization>) => result,
  onRegisterOrganizationFailure: (result: ActionResult) => result,
  onSwitchOrganization: (organizationId: string, showLoader?: boolean, clearModels?: boolean) => ({
    organizationId,
    showLoader,
    clearModels,
  }),
  onSetCurrentOrganizationId: (organizationId?: string) => ({ organizationId }),
  onFetchUserOrganizations: (userId: string) => ({ userId }),
  /** Stores the workspaces of a user. */
  onBatchOrganizationsData: (organizations: unknown, userId: string) => ({
    organizations: OrderedMap(
      parseEntities(organizations).map((body) => [body.id, Organization.from(body)]),
    ),
    userId,
  }),
  onCreateOrganizationData: (body: unknown) => ({ organizationData: Organization.from(body) }),
  onUpdateOrganizationData: (body: unknown) => ({ organizationData: Organization.from(body) }),
  onUpdateWorkspaceName: (organizationId: string, name: string) => ({ organizationId, name }),
  onUpdateWorkspace: (
    organizationId: string,
    fields: Partial<Organization> = {},
    ignoreDebounce?: boolean,
  ) => ({ organizationId, fields, ignoreDebounce }),
  onUpdateWorkspaceSuccess: (
    result: ActionResult<{ readonly organization: Partial<Organization> }>,
  ) => result,
  onUpdateWorkspaceFailure: (result: ActionResult) => result,
  onLogoUpload: (file: PickedFile | undefined) => ({ file }),
  onSetOrganizationStatus: (organizationId: string, status: EntityStatus) => ({
    organizationId,
    status,
  }),

  // Users of a workspace

  onFetchOrganizationPeople: (shouldPurgeState = false) => ({ shouldPurgeState }),
  onFetchOrganizationPeopleSuccess: (result: ActionResult<OrganizationPeople>) => result,
  onBatchOrganizationsPeople: (organizationId: string, organizationPeople: Ids) => ({
    organizationId,
    organizationPeople,
  }),
  onCreateUserInOrganizationData: UserInOrganizationChange.from,
  /**
   * Does not change the store. A workflow handles this action, and then dispatches
   * `onUpdateUserInOrganizationDataSuccess`, which changes the store.
   */
  onUpdateUserInOrganizationData: UserInOrganizationChange.from,
  onUpdateUserInOrganizationDataSuccess: (change: UserInOrganizationChange) => change,
  onDeleteUserInOrganizationData: (body: unknown) => {
    const { userId, organizationId } = UserInOrganizationChange.from(body);
    return { userId, organizationId };
  },
  /** Removes all users except the signed-in user from the store. */
  onPurgeUsersInOrganizationData: (organizationId: string, currentUserId: string) => ({
    organizationId,
    currentUserId,
  }),
  onSetCurrentUserInOrganizationId: (
    organizationId: string,
    userId: string,
    userInOrganizationId: string,
  ) => ({ organizationId, userId, userInOrganizationId }),

  onUpdateUserRole: (userId: string, organizationId: string, role: OrganizationPeopleRole) => ({
    userId,
    organizationId,
    role,
  }),
  onSetUserRole: (userId: string, organizationId: string, role: OrganizationPeopleRole) => ({
    userId,
    organizationId,
    role,
  }),
  onFetchCurrentUserOrganizationRoles: () => undefined,
  onFetchCurrentUserOrganizationRolesSuccess: (
    organizationsPeopleRole: Table<string, ValuesByUser<OrganizationPeopleRole>>,
  ) => ({ organizationsPeopleRole }),

  onInviteUsersToOrganization: (
    users: readonly InvitedUser[],
    isIOS = false,
    shouldRedirect = false,
  ) => ({ users, isIOS, shouldRedirect }),
  onInviteGuestsToOrganization: (
    guestsEmails: readonly string[],
    projectIds: Ids,
    shouldNavigateToGuestConversation = true,
  ) => ({ guestsEmails, projectIds, shouldNavigateToGuestConversation }),
  onResendInvitation: (userId: string) => ({ userId }),
  onGenerateInvitationLink: (userId: string) => ({ userId }),
  onSetUserInvitationLink: (userId: string, link: string) => ({ userId, link }),

  /** If `organizationId` is missing, the user is deactivated in the current workspace. */
  onDeactivateUserFromOrganization: (userId: string, organizationId?: string) => ({
    userId,
    organizationId,
  }),
  onDeactivateUserFromOrganizationSuccess: createMembershipPayload,
  onDeactivateUserFromOrganizationFailure: createMembershipPayload,
  onReactivateUserFromOrganization: (userId: string) => ({ userId }),
  onReactivateUserFromOrganizationSuccess: createMembershipPayload,
  onReactivateUserFromOrganizationFailure: createMembershipPayload,
  onSetOpenedReactivateUserModalId: (openedReactivateUserModalId: string | null) => ({
    openedReactivateUserModalId,
  }),
});

export type OrganizationsAction<Name extends keyof typeof organizationsActions> = ReturnType<
  (typeof organizationsActions)[Name]
>;
