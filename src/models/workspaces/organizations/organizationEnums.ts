import { i18mark } from "@/i18n/i18nSetup";

/** Role of a user in a workspace. */
export const OrganizationPeopleRole = {
  OWNER: "owner",
  ADMIN: "admin",
  MEMBER: "member",
  /** Sees only the spaces to which another user has added the guest. */
  GUEST: "guest",
} as const;
export type OrganizationPeopleRole =
  (typeof OrganizationPeopleRole)[keyof typeof OrganizationPeopleRole];

const { OWNER, ADMIN, MEMBER, GUEST } = OrganizationPeopleRole;

export const adminRoles: readonly string[] = [OWNER, ADMIN];

export const organizationRoleLabels: Readonly<Record<OrganizationPeopleRole, string>> = {
  owner: i18mark("Workspace owner"),
  admin: i18mark("Admin"),
  member: i18mark("User"),
  guest: i18mark("Guest"),
};

/** Roles that a user can give to other users, by the user's own role. */
export const assignableRolesByRole: Readonly<
  Record<OrganizationPeopleRole, readonly OrganizationPeopleRole[]>
> = {
  owner: [ADMIN, MEMBER, GUEST],
  admin: [MEMBER, GUEST],
  member: [],
  guest: [],
};

/**
 * Whether a user has become a guest, or is no longer one. Guests see fewer users and spaces than
 * members, so the stored data is outdated after such a change.
 */
export const isUserConvertedToOrFromGuest = (
  previousRole: OrganizationPeopleRole | null | undefined,
  newRole: OrganizationPeopleRole | null | undefined,
): boolean => !!previousRole && !!newRole && (previousRole === GUEST) !== (newRole === GUEST);

export const CreateWorkspaceStep = {
  CREATE_WORKSPACE: "createWorkspace",
  WORKSPACE_INVITATIONS: "workspaceInvitations",
} as const;
export type CreateWorkspaceStep = (typeof CreateWorkspaceStep)[keyof typeof CreateWorkspaceStep];
