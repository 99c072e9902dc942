/*
 * Defines the stored records and the map from each kind's name to its type. `Kind` is derived from
 * the keys of `Entities`, so a new entry there also extends `Kind`.
 */
import type { EntityStatus } from "../src/client/entityEnums";

// What the service stores, each kind under the name that it has in the feed.

export interface User {
  readonly id: string;
  readonly email: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly nickname?: string;
  readonly avatarUrl?: string | null;
  readonly isBot?: boolean;
  readonly locale?: string;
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

/**
 * Links a user to a workspace. The role belongs to the link, so one user can have different roles
 * in different workspaces.
 */
export interface UserInOrganization {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly role: Role;
  readonly entityStatus: EntityStatus;
}

export interface Entities {
  readonly user: User;
  readonly organization: Organization;
  readonly userInOrganization: UserInOrganization;
}

export type Kind = keyof Entities;
