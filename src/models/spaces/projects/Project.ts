import { EntityStatus } from "@/client/entityEnums";
import { defineRecord, field, flag, nullable, oneOf, text, type RecordOf } from "@/store/records";

export const ProjectType = {
  PROJECT: "project",
  /** With one other person, or with oneself. */
  DIRECT_CHAT: "direct-chat",
  GROUP_CHAT: "group-chat",
} as const;
export type ProjectType = (typeof ProjectType)[keyof typeof ProjectType];

/** A space or a conversation. Its people, roles and followers have tables of their own. */
export const Project = defineRecord({
  id: field(text, ""),
  status: field(oneOf(EntityStatus), EntityStatus.EXISTS),
  /** Empty for most conversations: they are shown under the names of their people. */
  name: field(text),
  color: field(text),
  description: field(nullable(text)),
  projectType: field(oneOf(ProjectType), ProjectType.PROJECT),
  /** Only people with a role in it see it. */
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
