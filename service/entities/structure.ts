/** What belongs to a person's membership in a workspace. */
interface Own {
  readonly id: string;
  readonly userInOrganizationId: string;
}

/** Some spaces that a person has put together. */
export interface ProjectGroup extends Own {
  readonly name: string;
  readonly isExpanded: boolean;
  readonly order: number;
}

/** The place of a space that is in no group. */
export interface PersonalProjectOrder extends Own {
  readonly projectId: string;
  readonly order: number;
}

export interface ProjectInGroup extends PersonalProjectOrder {
  readonly groupId: string;
}
