import type { User } from "@/models/accounts/users/User";
import type { ProjectType } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";

/** A conversation in the side menu. */
export interface ConversationDescriptor {
  /**
   * Computed from the members and the workspace, so it is set even if the conversation does not
   * exist yet.
   */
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
