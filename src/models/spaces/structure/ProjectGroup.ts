import { defineRecord, field, flag, number, text, type RecordOf } from "@/store/records";

/** Where a person can put a space. */
export const ProjectDroppableType = { GROUP: "group", LOOSE: "loose" } as const;
export type ProjectDroppableType = (typeof ProjectDroppableType)[keyof typeof ProjectDroppableType];

/** Some spaces that a person has put together under a name. */
export const UserProjectGroup = defineRecord({
  id: field(text, ""),
  /** It shows its spaces. */
  isExpanded: field(flag, false),
  name: field(text),
  order: field(number),
  /** Whose it is. */
  userInOrganizationId: field(text),
  /** Created on this device, and not told of by the service yet. */
  wasJustCreated: field(flag),
});
export type UserProjectGroup = RecordOf<typeof UserProjectGroup>;

/** The place of a space that is in no group. */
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
