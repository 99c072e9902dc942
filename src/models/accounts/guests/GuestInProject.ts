import { defineRecord, field, text, type RecordOf } from "@/store/records";

/** Gives a guest of a workspace access to one space. */
export const GuestInProject = defineRecord({
  id: field(text, ""),
  userId: field(text),
  projectId: field(text),
  organizationId: field(text),
  /** Ids of the guest's memberships in the space and in the workspace. */
  userInProjectId: field(text),
  userInOrganizationId: field(text),
});
export type GuestInProject = RecordOf<typeof GuestInProject>;
