import type { Map as Table } from "immutable";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { notificationsDomainSelectors } from "@/models/notifications/domainSelectors";
import { ChatNotificationSettingsType } from "@/models/notifications/notificationEnums";
import { conversationSelectors } from "@/models/spaces/conversations/conversationSelectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { ProjectType } from "@/models/spaces/projects/Project";
import type { Ids } from "@/store/lists";
import { createValueEqualSelector } from "@/store/selectors";
import {
  injectLatestMessageCreatedAtToDescriptors,
  sortConversationDescriptorsByLatestMessage,
  type QuickSwitcherChatDescriptor,
} from "./quickSwitcherChats";
import { spaceSelectors } from "./spaceSelectors";

const createSpaceDescriptors =
  (isCurrentUserSpaceMember: boolean) =>
  (
    projectIds: Ids,
    names: Table<string, string | undefined>,
  ): readonly QuickSwitcherChatDescriptor[] =>
    projectIds.map((projectId) => ({
      projectId,
      name: names.get(projectId) ?? "",
      type: ProjectType.PROJECT,
      isCurrentUserSpaceMember,
    }));

const selectAvailableVisibleSpacesSearchDescriptors = createValueEqualSelector(
  [spaceSelectors.selectAvailableVisibleSpacesIds, accessibleProjectsSelectors.selectProjectsName],
  createSpaceDescriptors(true),
);

const selectAvailableInvisibleSpacesSearchDescriptors = createValueEqualSelector(
  [
    spaceSelectors.selectAvailableInvisibleSpacesIds,
    accessibleProjectsSelectors.selectProjectsName,
  ],
  createSpaceDescriptors(false),
);

const selectExistingConversationQuickSwitcherDescriptorsList = createValueEqualSelector(
  [(state) => conversationSelectors.selectExistingConversationDescriptors(state)],
  (descriptors): readonly QuickSwitcherChatDescriptor[] =>
    [...descriptors.values()].map(({ projectId, conversationId, name, type }) => ({
      projectId,
      conversationId,
      name,
      type,
      isCurrentUserSpaceMember: false,
    })),
);

/** Selectors for a quick switcher, which is a searchable list of all chats. This app has none. */
export const quickSwitcherSelectors = {
  selectAvailableVisibleSpacesSearchDescriptors,
  selectAvailableInvisibleSpacesSearchDescriptors,
  selectExistingConversationQuickSwitcherDescriptorsList,
  /**
   * Conversations and joined spaces, followed by spaces that the user can join, and then by muted
   * spaces. Each of these groups is sorted by latest message, newest first.
   */
  selectQuickSwitcherConversationSearchDescriptorsSortedByLatestActive: createValueEqualSelector(
    [
      selectExistingConversationQuickSwitcherDescriptorsList,
      selectAvailableVisibleSpacesSearchDescriptors,
      selectAvailableInvisibleSpacesSearchDescriptors,
      notificationsDomainSelectors.selectChatNotificationSettingsTypeMap,
      messagesSelectors.selectObjectMessages,
      messagesSelectors.selectMessagesCreatedAt,
    ],
    (conversations, ownSpaces, otherSpaces, notificationLevels, messages, createdAt) => {
      const isMuted = ({ projectId = "" }: QuickSwitcherChatDescriptor) =>
        notificationLevels.get(projectId) === ChatNotificationSettingsType.NOTHING;
      const blocks = [
        [...conversations, ...ownSpaces.filter((space) => !isMuted(space))],
        otherSpaces,
        ownSpaces.filter(isMuted),
      ];
      return blocks.flatMap((descriptors) =>
        sortConversationDescriptorsByLatestMessage(
          injectLatestMessageCreatedAtToDescriptors(descriptors, messages, createdAt),
        ),
      );
    },
  ),
};
