/** Common fields of entities that belong to a user's membership in a workspace. */
interface MembershipEntity {
  readonly id: string;
  readonly userInOrganizationId: string;
}

/** A group in which a user has arranged some spaces. */
export interface ProjectGroup extends MembershipEntity {
  readonly name: string;
  readonly isExpanded: boolean;
  readonly order: number;
}

/** Position of a space that is in no group. */
export interface PersonalProjectOrder extends MembershipEntity {
  readonly projectId: string;
  readonly order: number;
}

export interface ProjectInGroup extends PersonalProjectOrder {
  readonly groupId: string;
}
