import type { User } from "@/models/accounts/users/User";
import type { ProjectType } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";

/** A conversation as the side menu lists it. */
export interface ConversationDescriptor {
  /** What its people and the workspace make of it, whether or not it exists. */
  readonly conversationId: string;
  /** Absent until the conversation is created. */
  readonly projectId: string | undefined;
  readonly type: ProjectType;
  /** The signed-in person, too. */
  readonly people: Ids;
  readonly name: string;
  readonly isGuestConversation: boolean;
}

export const getUserName = (user: User | undefined): string | undefined =>
  user?.firstName && user.lastName ? `${user.firstName} ${user.lastName}` : user?.email;

export const getConversationName = (users: Iterable<User>): string =>
  [...users].map(getUserName).filter(Boolean).join(", ");
