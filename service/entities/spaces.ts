import type { EntityStatus } from "@/client/entityEnums";

export type ProjectType = "project" | "direct-chat" | "group-chat";

/** A space or a conversation. */
export interface Project {
  readonly id: string;
  readonly organizationId: string;
  readonly projectType: ProjectType;
  readonly name: string;
  readonly description: string;
  readonly color: string;
  readonly isPrivate: boolean;
  readonly status: EntityStatus;
  readonly startDate?: number | null;
  readonly dueDate?: number | null;
}

export type ProjectRole = "owner" | "manager" | "member";

export interface ProjectPerson {
  readonly id: string;
  readonly projectId: string;
  readonly userId: string;
  readonly role: ProjectRole;
}

export interface ProjectFollower {
  readonly id: string;
  readonly projectId: string;
  readonly userId: string;
}

/** Whether a user's list of conversations shows a conversation. */
export interface ConversationSettings {
  readonly id: string;
  readonly organizationId: string;
  readonly userId: string;
  readonly conversationHash: string;
  readonly isVisible: boolean;
}

/** A user's own settings for a space. This local service only stores them. */
export interface UserProjectSettings {
  readonly id: string;
  readonly projectId: string;
  readonly userId: string;
  readonly settings: Readonly<Record<string, unknown>>;
}
