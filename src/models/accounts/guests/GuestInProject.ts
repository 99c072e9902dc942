import { defineRecord, field, text, type RecordOf } from "@/store/records";

/** A space to which a guest of its workspace was added. */
export const GuestInProject = defineRecord({
  id: field(text, ""),
  userId: field(text),
  projectId: field(text),
  organizationId: field(text),
  /** The ids of the guest's memberships of the space and of the workspace. */
  userInProjectId: field(text),
  userInOrganizationId: field(text),
});
export type GuestInProject = RecordOf<typeof GuestInProject>;
