import { OrderedMap, type Map as Table } from "immutable";
import { EntityType } from "@/client/entityEnums";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { getUserName } from "@/models/accounts/users/userNames";
import { filesSelectors } from "@/models/chat/files/selectors";
import { messagePlainText } from "@/models/chat/text/messagePlainText";
import { isEmptyMessage } from "@/models/chat/text/richText";
import { activitiesSelectors } from "@/models/live/activities/selectors";
import { entitySelectors } from "@/models/live/entities/selectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { createChatItems } from "./chatItems";
import { chatPeopleSelectors } from "./chatPeopleSelectors";
import type { Message } from "./Message";
import {
  messagesSelectors,
  selectSortedMessages,
  type MessageProps,
  type ObjectProps,
} from "./selectors";

interface ListProps extends ObjectProps {
  /** Whether the list also contains the history of changes. */
  readonly withActivities?: boolean;
}

const { selectCurrentUserId, selectUser, selectUsersNicknames } = usersSelectors;
const { selectFilesData } = filesSelectors;
const {
  selectMessage,
  selectMessageAttachmentsDomain,
  selectMessagesData,
  selectMessagesReactions,
  selectMessageText,
  selectObjectMessageIds,
  selectObjectMessageIdsInOrder,
  selectReactionsDataDomain,
  selectRespondedMessageId,
} = messagesSelectors;

const noActivities: Table<string, number> = OrderedMap();

const selectMessageList = createKeyedSelector(
  ["objectId", "withActivities"],
  [
    selectSortedMessages,
    (state: RootState, { withActivities = true, ...props }: ListProps) =>
      withActivities
        ? activitiesSelectors.selectFilteredObjectActivityTimestamps(state, props)
        : noActivities,
  ],
  createChatItems,
);

const selectLastMessageId = (state: RootState, props: ListProps) =>
  selectMessageList(state, props).at(-1)?.id;

const noIds: Ids = [];

const selectMessageAttachmentsIds = createKeyedSelector(
  ["messageId"],
  [
    (state: RootState, { messageId }: MessageProps) =>
      selectMessageAttachmentsDomain(state).get(messageId, noIds),
    selectFilesData,
  ],
  (fileIds, files): Ids => fileIds.filter((id) => files.has(id)),
);

export const isPureTextMessage = ({ attachments, text }: Message): boolean =>
  attachments.length === 0 && text !== "";

/** Selectors for the views of a chat. */
export const chatSelectors = {
  ...chatPeopleSelectors,

  // Single messages

  selectDoesMessageBelongToCurrentUser: (state: RootState, props: MessageProps): boolean => {
    const message = selectMessage(state, props);
    return !!message && message.userId === selectCurrentUserId(state);
  },
  selectParsedMessageText: createKeyedSelector(
    ["messageId"],
    [selectMessageText, selectUsersNicknames],
    (text, nicknames) => messagePlainText(text, nicknames).trimEnd(),
  ),
  selectMessageAttachmentsIds,
  selectMessageFirstAttachmentId: (state: RootState, props: MessageProps) =>
    selectMessageAttachmentsIds(state, props)[0],
  /**
   * Whether the text of a message is shown. An empty text is hidden only if the message has a file.
   */
  selectMessageShowsText: (state: RootState, props: MessageProps): boolean => {
    const text = selectMessageText(state, props);
    const isEmpty = typeof text === "string" ? text.trim() === "" : isEmptyMessage(text);
    return !isEmpty || selectMessageAttachmentsIds(state, props).length === 0;
  },
  selectMessageAuthorName: (state: RootState, props: MessageProps): string => {
    const author = selectUser(state, { userId: selectMessage(state, props)?.userId });
    return author ? getUserName(author.firstName, author.lastName, author.email ?? "") : "";
  },
  selectIsEditingCardMessage: (state: RootState, props: MessageProps): boolean =>
    entitySelectors.selectEntityType(state, {
      entityId: selectMessage(state, props)?.containerId ?? "",
    }) === EntityType.TASK_DATA,
  selectPreviousMessageId: (
    state: RootState,
    { messageId, ...props }: MessageProps & ObjectProps,
  ) => {
    const messageIds = selectObjectMessageIdsInOrder(state, props);
    return messageIds[messageIds.indexOf(messageId) - 1];
  },

  // All messages of a chat

  selectMessageList,
  selectLastMessageId,
  selectLastMessageUserId: (state: RootState, props: ListProps) =>
    selectMessagesData(state).get(selectLastMessageId(state, props) ?? "")?.userId,
  selectCurrentUserLastTextMessageIdInObject: (state: RootState, props: ObjectProps) =>
    [...selectObjectMessageIdsInOrder(state, props)].reverse().find((messageId) => {
      const message = selectMessage(state, { messageId });
      return (
        !!message && message.userId === selectCurrentUserId(state) && isPureTextMessage(message)
      );
    }),
  selectObjectMessagesText: createKeyedSelector(["objectId"], [selectSortedMessages], (messages) =>
    OrderedMap(messages.map(({ id, message }) => [id, message?.text])),
  ),
  selectObjectMessagesFiles: createKeyedSelector(
    ["objectId"],
    [selectObjectMessageIdsInOrder, selectMessageAttachmentsDomain, selectFilesData],
    (messageIds, attachments, files) =>
      OrderedMap(
        messageIds.map((id) => [
          id,
          attachments.get(id, noIds).flatMap((fileId) => files.get(fileId) ?? []),
        ]),
      ),
  ),
  selectObjectMessagesReactionIds: createKeyedSelector(
    ["objectId"],
    [selectObjectMessageIdsInOrder, selectMessagesReactions, selectReactionsDataDomain],
    (messageIds, messagesReactions, reactions) =>
      OrderedMap(
        messageIds.map((id) => [
          id,
          messagesReactions.get(id, noIds).filter((reactionId) => reactions.has(reactionId)),
        ]),
      ),
  ),
  selectRespondedMessageIdForObject: (state: RootState, props: ObjectProps) => {
    const messageId = selectRespondedMessageId(state);
    return messageId && selectObjectMessageIds(state, props).includes(messageId)
      ? messageId
      : undefined;
  },
};
