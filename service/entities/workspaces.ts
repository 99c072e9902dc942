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
  /** "pending" for whoever was invited and has not signed up yet. */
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
  /** "deleted" for a person who was deactivated. */
  readonly entityStatus: EntityStatus;
}

/** What a person tells the others of a workspace about their day. */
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

/** Whether a workspace uses an extension; `extensions.ts` lists those that there are. */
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

/** Leads whoever has it to the chat with a member of a workspace. */
export interface ChatWithMeToken {
  /** That of the membership, which has one at a time. */
  readonly id: string;
  readonly token: string;
}

/** What an extension keeps on a workspace, a membership, a space or a card. */
export interface ExtensionCustomFieldValue {
  readonly id: string;
  readonly extensionId: string;
  readonly targetType: TargetType;
  readonly targetId: string;
  readonly name: FieldName;
  readonly value: FieldValue;
}
