import type { User } from "@/models/accounts/users/User";
import type { ProjectType } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";

/** A conversation in the side menu. */
export interface ConversationDescriptor {
  /** This id is computed from members and workspace, so it exists before the conversation. */
  readonly conversationId: string;
  /** Undefined until the conversation is created. */
  readonly projectId: string | undefined;
  readonly type: ProjectType;
  /** All members, including the user of the app. */
  readonly people: Ids;
  readonly name: string;
  readonly isGuestConversation: boolean;
}

export const getUserName = (user: User | undefined): string | undefined =>
  user?.firstName && user.lastName ? `${user.firstName} ${user.lastName}` : user?.email;

export const getConversationName = (users: Iterable<User>): string =>
  [...users].map(getUserName).filter(Boolean).join(", ");
