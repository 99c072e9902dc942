import type { Map as Table } from "immutable";
import type { ProjectType } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";

/** A space or conversation as a quick switcher would list it. */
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

/** The one with the newest message first; those without messages last. */
export const sortConversationDescriptorsByLatestMessage = (
  descriptors: readonly QuickSwitcherChatDescriptor[],
): readonly QuickSwitcherChatDescriptor[] =>
  [...descriptors].sort(
    (a, b) => (b.lastConversationMessageCreatedAt ?? 0) - (a.lastConversationMessageCreatedAt ?? 0),
  );
