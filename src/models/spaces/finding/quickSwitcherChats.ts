import type { Map as Table } from "immutable";
import type { ProjectType } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";

/** A space or conversation in a quick switcher, which is a searchable list of all chats. */
export interface QuickSwitcherChatDescriptor {
  readonly projectId: string | undefined;
  readonly conversationId?: string;
  readonly name: string;
  readonly type: ProjectType;
  readonly isCurrentUserSpaceMember: boolean;
  readonly lastConversationMessageCreatedAt?: number | undefined;
}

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

/** Sorts chats by their latest message, newest first. Chats without messages come last. */
export const sortConversationDescriptorsByLatestMessage = (
  descriptors: readonly QuickSwitcherChatDescriptor[],
): readonly QuickSwitcherChatDescriptor[] =>
  [...descriptors].sort(
    (a, b) => (b.lastConversationMessageCreatedAt ?? 0) - (a.lastConversationMessageCreatedAt ?? 0),
  );
