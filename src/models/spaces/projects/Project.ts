import { EntityStatus } from "@/client/entityEnums";
import { defineRecord, field, flag, nullable, oneOf, text, type RecordOf } from "@/store/records";

export const ProjectType = {
  PROJECT: "project",
  /** A chat with one other user, or a chat for private notes without other members. */
  DIRECT_CHAT: "direct-chat",
  GROUP_CHAT: "group-chat",
} as const;
export type ProjectType = (typeof ProjectType)[keyof typeof ProjectType];

/** A space or conversation. Its members, roles and followers are stored in separate tables. */
export const Project = defineRecord({
  id: field(text, ""),
  status: field(oneOf(EntityStatus), EntityStatus.EXISTS),
  /** Empty for most conversations. Views show the names of their members instead. */
  name: field(text),
  color: field(text),
  description: field(nullable(text)),
  projectType: field(oneOf(ProjectType), ProjectType.PROJECT),
  /** Whether only members can see the space. */
  isPrivate: field(flag),
  autoJoin: field(flag),
  organizationId: field(text),
});
export type Project = RecordOf<typeof Project>;

export const isProjectDirectChat = (project?: Project): boolean =>
  project?.projectType === ProjectType.DIRECT_CHAT;

export const isProjectGroupChat = (project?: Project): boolean =>
  project?.projectType === ProjectType.GROUP_CHAT;

export const isProjectGroupOrDirectChat = (project?: Project): boolean =>
  isProjectGroupOrDirectChatByType(project?.projectType);

export const isProjectGroupOrDirectChatByType = (projectType?: ProjectType | null): boolean =>
  projectType === ProjectType.DIRECT_CHAT || projectType === ProjectType.GROUP_CHAT;
