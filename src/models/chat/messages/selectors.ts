import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import { emptyDelta } from "./actions";
import { findContinuations, sortMessagesByTime } from "./chatItems";
import type { Message } from "./Message";
import { reactionSelectors } from "./reactionSelectors";
import { messagesTableSelectors } from "./tableSelectors";

export interface MessageProps {
  readonly messageId: string;
}
export interface ObjectProps {
  readonly objectId: string;
}

const {
  selectMessagesCreatedAt,
  selectMessagesData,
  selectObjectMessages,
  selectObjectNewMessages,
  selectObjectTopVisibleItemDomain,
} = messagesTableSelectors;

const selectMessage = (state: RootState, { messageId }: MessageProps): Message | undefined =>
  selectMessagesData(state).get(messageId);

const createFieldSelector =
  <Name extends keyof Message>(name: Name) =>
  (state: RootState, props: MessageProps): Message[Name] | undefined =>
    selectMessage(state, props)?.[name];

const noIds: Ids = [];

const selectObjectMessageIds = (state: RootState, { objectId }: ObjectProps): Ids =>
  selectObjectMessages(state).get(objectId, noIds);

/** The messages of a chat from oldest to newest, for selectors that need all of them. */
export const selectSortedMessages = createKeyedSelector(
  ["objectId"],
  [selectObjectMessageIds, selectMessagesCreatedAt, selectMessagesData],
  sortMessagesByTime,
);

const selectMessagesIsContinuation = createKeyedSelector(
  ["objectId"],
  [selectSortedMessages],
  findContinuations,
);

const selectObjectNewMessage = (state: RootState, { objectId }: ObjectProps) =>
  selectObjectNewMessages(state).get(objectId, "");

export const messagesSelectors = {
  ...messagesTableSelectors,
  ...reactionSelectors,
  selectUserIdByMessageId: createSelector([selectMessagesData], (messages) =>
    messages.map(({ userId }) => userId),
  ),

  // Single messages

  selectMessage,
  selectMessageContainerId: createFieldSelector("containerId"),
  selectMessageText: (state: RootState, props: MessageProps) =>
    selectMessage(state, props)?.text ?? "",
  selectMessageEditorId: createFieldSelector("editorId"),
  selectMessageCreatedAt: (state: RootState, { messageId }: MessageProps) =>
    selectMessagesCreatedAt(state).get(messageId),
  selectIsMessageDeleteConfirmationVisible: createFieldSelector("isDeleteConfirmationVisible"),
  selectIsMessageBeingEdited: createFieldSelector("isBeingEdited"),
  selectMessageUser: createFieldSelector("userId"),
  selectMessageIsLinkPreviewEnabled: (state: RootState, props: MessageProps): boolean =>
    selectMessage(state, props)?.isLinkPreviewEnabled ?? false,
  selectMessageIsContinuation: (
    state: RootState,
    { messageId, objectId }: MessageProps & ObjectProps,
  ) => selectMessagesIsContinuation(state, { objectId }).has(messageId),

  // All messages of a chat

  selectObjectMessageIds,
  selectObjectMessageIdsInOrder: createKeyedSelector(
    ["objectId"],
    [selectSortedMessages],
    (messages): Ids => messages.map(({ id }) => id),
  ),
  selectMessagesIsContinuation,
  selectObjectNewMessage,
  selectObjectNewMessageContent: (state: RootState, props: ObjectProps) => {
    const newMessage = selectObjectNewMessage(state, props);
    return (newMessage === "" ? undefined : newMessage.content) ?? emptyDelta;
  },
  selectObjectTopVisibleItem: (state: RootState, { objectId }: ObjectProps) =>
    selectObjectTopVisibleItemDomain(state).get(objectId),
  /** Authors of the messages in a chat, by message id. */
  selectObjectMessagesUser: createKeyedSelector(
    ["objectId"],
    [selectSortedMessages],
    (messages): ReadonlyMap<string, string | undefined> =>
      new Map(messages.flatMap(({ id, message }) => (message ? [[id, message.userId]] : []))),
  ),
};
