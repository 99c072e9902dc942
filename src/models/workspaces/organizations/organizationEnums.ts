import { i18mark } from "@/i18n/i18nSetup";

/** What a person may do in a workspace. */
export const OrganizationPeopleRole = {
  OWNER: "owner",
  ADMIN: "admin",
  MEMBER: "member",
  /** Sees only the spaces to which somebody added them. */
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

/** The roles that a person of each role may give to others. */
export const assignableRolesByRole: Readonly<
  Record<OrganizationPeopleRole, readonly OrganizationPeopleRole[]>
> = {
  owner: [ADMIN, MEMBER, GUEST],
  admin: [MEMBER, GUEST],
  member: [],
  guest: [],
};

/** Guests see other people and spaces than members do: what the phone holds is then outdated. */
export const isUserConvertedToOrFromGuest = (
  previousRole: OrganizationPeopleRole | null | undefined,
  newRole: OrganizationPeopleRole | null | undefined,
): boolean => !!previousRole && !!newRole && (previousRole === GUEST) !== (newRole === GUEST);

export const CreateWorkspaceStep = {
  CREATE_WORKSPACE: "createWorkspace",
  WORKSPACE_INVITATIONS: "workspaceInvitations",
} as const;
export type CreateWorkspaceStep = (typeof CreateWorkspaceStep)[keyof typeof CreateWorkspaceStep];
