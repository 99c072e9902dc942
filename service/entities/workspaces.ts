import type { EntityStatus } from "@/client/entityEnums";

export interface User {
  readonly id: string;
  readonly email: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly nickname?: string;
  readonly avatarUrl?: string | null;
  readonly isBot?: boolean;
  readonly locale?: string;
  readonly timeZone?: string;
  /** "pending" for an invited user who has not signed up yet. */
  readonly registrationStatus?: "pending" | "registered";
  readonly status?: EntityStatus;
}

export interface Organization {
  readonly id: string;
  readonly name: string;
  readonly status: EntityStatus;
  readonly createdAt: number;
  readonly modifiedAt?: number;
  readonly logo?: string | null;
}

export type Role = "owner" | "admin" | "member" | "guest";

export interface UserInOrganization {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly role: Role;
  /** "deleted" for a deactivated member. */
  readonly entityStatus: EntityStatus;
}

/** A user's current status, such as "On holiday". All members of the workspace see it. */
export interface UserStatus {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly title?: string;
  readonly emojiCode?: string;
  readonly resetAt?: number | null;
}

export interface Tag {
  readonly id: string;
  readonly organizationId: string;
  readonly name: string;
  readonly color: string;
}

/** Whether an extension is enabled in a workspace. */
export interface ExtensionInOrganization {
  readonly id: string;
  readonly organizationId: string;
  readonly extensionId: string;
  readonly status: EntityStatus;
}

export type FieldName =
  | "enabledStatus"
  | "estimatesEnabled"
  | "votingEnabled"
  | "recurringTasksEnabled"
  | "estimatedEffort"
  | "inviterId";
export type FieldValue = string | number | boolean | null;
export type TargetType = "organization" | "user-in-organization" | "project" | "task";

/** Token of a link with which other users can start a chat with a member of a workspace. */
export interface ChatWithMeToken {
  /** Id of the membership. Each membership has only one token. */
  readonly id: string;
  readonly token: string;
}

/** Value that an extension stores for a workspace, membership, space or card. */
export interface ExtensionCustomFieldValue {
  readonly id: string;
  readonly extensionId: string;
  readonly targetType: TargetType;
  readonly targetId: string;
  readonly name: FieldName;
  readonly value: FieldValue;
}
