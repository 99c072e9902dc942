import type { Map as Table } from "immutable";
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

/** A space or conversation as a quick switcher would list it. */
export interface QuickSwitcherChatDescriptor {
  readonly projectId: string | undefined;
  readonly conversationId?: string;
  readonly name: string;
  readonly type: ProjectType;
  readonly isCurrentUserSpaceMember: boolean;
  readonly lastConversationMessageCreatedAt?: number | undefined;
}

export const getUserName = (user: User | undefined): string | undefined =>
  user?.firstName && user.lastName ? `${user.firstName} ${user.lastName}` : user?.email;

export const getConversationName = (users: Iterable<User>): string =>
  [...users].map(getUserName).filter(Boolean).join(", ");

export const injectLatestMessageCreatedAtToDescriptors = (
  descriptors: readonly QuickSwitcherChatDescriptor[],
  messageIdsByObject: Table<string, Ids>,
  createdAtByMessage: Table<string, number>,
): readonly QuickSwitcherChatDescriptor[] =>
  descriptors.map((descriptor) => {
    const times = (messageIdsByObject.get(descriptor.projectId ?? "") ?? []).flatMap(
      (id) => createdAtByMessage.get(id) ?? [],
    );
    return {
      ...descriptor,
      lastConversationMessageCreatedAt: times.reduce((a, b) => Math.max(a, b), 0) || undefined,
    };
  });

/** The one with the newest message first; those without messages last. */
export const sortConversationDescriptorsByLatestMessage = (
  descriptors: readonly QuickSwitcherChatDescriptor[],
): readonly QuickSwitcherChatDescriptor[] =>
  [...descriptors].sort(
    (a, b) => (b.lastConversationMessageCreatedAt ?? 0) - (a.lastConversationMessageCreatedAt ?? 0),
  );
