import { defineRecord, field, flag, number, text, type RecordOf } from "@/store/records";

/** Targets onto which the user can drop a space: a group, or the list of ungrouped spaces. */
export const ProjectDroppableType = { GROUP: "group", LOOSE: "loose" } as const;
export type ProjectDroppableType = (typeof ProjectDroppableType)[keyof typeof ProjectDroppableType];

/** A named group of spaces that a user has created. */
export const UserProjectGroup = defineRecord({
  id: field(text, ""),
  isExpanded: field(flag, false),
  name: field(text),
  order: field(number),
  /** Owner of the group: the id of the user's membership in the workspace. */
  userInOrganizationId: field(text),
  /**
   * Whether the group was created on this device and has not been received from the service yet.
   */
  wasJustCreated: field(flag),
});
export type UserProjectGroup = RecordOf<typeof UserProjectGroup>;

/** Position of a space that is in no group. */
export const UserProjectOrder = defineRecord({
  id: field(text),
  order: field(number),
  projectId: field(text),
  userInOrganizationId: field(text),
});

export const ProjectInGroup = defineRecord({
  groupId: field(text),
  order: field(number),
  projectId: field(text),
});
