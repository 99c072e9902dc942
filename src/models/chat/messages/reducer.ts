import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { makeObjectReadId } from "@/store/keys";
import { mergeObjectLists, removeIdFromList, updateListWithNewItem, type Ids } from "@/store/lists";
import { changeRecord, putEntries, putEntry, updateEntry } from "@/store/tables";
import { messagesActions, type NewMessage, type SentMessage, type TopVisibleItem } from "./actions";
import { Message } from "./Message";
import type { Reaction } from "./Reaction";

/** Messages of all chats. "Object" means a space, conversation or card. Each has one chat. */
export interface MessagesState {
  readonly messagesData: Table<string, Message>;
  readonly messagesCreatedAt: Table<string, number>;
  readonly reactionsData: Table<string, Reaction>;
  /** Ids of the messages in each chat. Of some messages, only the id and the time are stored. */
  readonly objectMessages: Table<string, Ids>;
  readonly objectIsMessagesListLoading: Table<string, boolean>;
  readonly objectNewMessages: Table<string, NewMessage>;
  /** The last message each user has read in a chat. `makeObjectReadId` creates the keys. */
  readonly objectReadData: Table<string, string>;
  /** Time when each user last pressed a key in a chat. `makeObjectKeyPressId` creates the keys. */
  readonly objectKeyPressData: Table<string, number>;
  readonly messagesReactions: Table<string, Ids>;
  readonly objectTopVisibleItemData: Table<string, TopVisibleItem>;
  readonly messageAttachmentsIds: Table<string, Ids>;
  readonly currentEditingMessageId: string | null;
  /** The message that the user is replying to. */
  readonly respondedMessageId: string | null;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly MessagesModel: MessagesState;
  }
}

const initialState: MessagesState = {
  messagesData: Table(),
  messagesCreatedAt: Table(),
  reactionsData: Table(),
  objectMessages: Table(),
  objectIsMessagesListLoading: Table(),
  objectNewMessages: Table(),
  objectReadData: Table(),
  objectKeyPressData: Table(),
  messagesReactions: Table(),
  objectTopVisibleItemData: Table(),
  messageAttachmentsIds: Table(),
  currentEditingMessageId: null,
  respondedMessageId: null,
};

export const messagesReducer = createReducer(initialState, (on) => {
  // Content of messages
  on(messagesActions.messageAdded, (state, { id, message }) =>
    change(state, { messagesData: putEntry(state.messagesData, id, message) }),
  );
  on(messagesActions.onMessageSendSuccess, (state, { actionResult: { data } }) =>
    change(state, {
      ...addToMessageList(state, data.objectId, data.messageId),
      messagesData: putEntry(state.messagesData, data.messageId, data.message),
      messagesCreatedAt: state.messagesCreatedAt.set(
        data.messageId,
        getSentMessageTime(state, data),
      ),
    }),
  );
  on(messagesActions.onCreateMessageData, (state, { objectId, message, createdAt }) =>
    change(state, {
      ...addToMessageList(state, objectId, message.id),
      messagesData: putEntry(state.messagesData, message.id, message),
      messagesCreatedAt: putEntry(state.messagesCreatedAt, message.id, createdAt),
      // The author has read all earlier messages of the chat.
      objectReadData: state.objectReadData.set(
        makeObjectReadId(message.containerId, message.userId),
        message.id,
      ),
    }),
  );
  on(messagesActions.onUpdateMessageData, (state, { message }) =>
    change(state, {
      messagesData: putEntry(
        state.messagesData,
        message.id,
        mergeMessage(state, message.id, message),
      ),
    }),
  );
  on(messagesActions.onMessageEditSuccess, (state, { actionResult: { data } }) =>
    change(state, { messagesData: putEntry(state.messagesData, data.messageId, data.message) }),
  );
  on(messagesActions.onBatchMessagesData, (state, action) =>
    change(state, {
      messagesData: putEntries(
        state.messagesData,
        action.messages.map((message, id) => mergeMessage(state, id, message)),
      ),
      messagesCreatedAt: state.messagesCreatedAt.merge(action.messagesCreatedAt),
      objectMessages: mergeObjectLists(state.objectMessages, action.objectMessages),
    }),
  );
  on(messagesActions.onBatchLatestActiveUserConversations, (state, action) =>
    change(state, {
      messagesCreatedAt: state.messagesCreatedAt.merge(action.messagesCreatedAt),
      objectMessages: mergeObjectLists(state.objectMessages, action.objectMessages),
    }),
  );

  // Message lists of chats
  on(messagesActions.onMessageBoundToObject, (state, { objectId, messageId }) =>
    change(state, addToMessageList(state, objectId, messageId)),
  );
  on(messagesActions.messageUnboundFromObject, (state, { objectId, messageId }) =>
    change(state, removeFromMessageList(state, objectId, messageId)),
  );
  on(messagesActions.onUnbindMessages, (state, { objectId, messageIds }) => {
    const unbound = new Set(messageIds);
    return change(state, {
      objectMessages: updateEntry(state.objectMessages, objectId, (ids = []) =>
        ids.filter((id) => !unbound.has(id)),
      ),
    });
  });
  on(messagesActions.onMessageDeleteSuccess, (state, { actionResult: { data } }) =>
    change(state, {
      ...remove(state, data.objectId, data.messageId),
      messagesCreatedAt: state.messagesCreatedAt.delete(data.messageId),
    }),
  );
  on(messagesActions.onRemoveMessageData, (state, { objectId, messageId }) =>
    change(state, remove(state, objectId, messageId)),
  );

  // Display state of messages
  on(messagesActions.setIsMessageBeingEdited, (state, { messageId, isBeingEdited }) =>
    change(changeMessage(state, messageId, { isBeingEdited }), {
      currentEditingMessageId: isBeingEdited ? messageId : null,
    }),
  );
  on(messagesActions.onSetMessageDeleteConfirmationVisibility, (state, { messageId, isVisible }) =>
    changeMessage(state, messageId, { isDeleteConfirmationVisible: isVisible }),
  );
  on(messagesActions.onDeleteLinkPreviewSuccess, (state, { messageId }) =>
    changeMessage(state, messageId, { isLinkPreviewEnabled: false }),
  );
  on(messagesActions.onDeleteLinkPreviewFailure, (state, { messageId }) =>
    changeMessage(state, messageId, { isLinkPreviewEnabled: true }),
  );

  // Composer and message list
  on(messagesActions.newMessageUpdated, (state, { objectId, value }) =>
    change(state, { objectNewMessages: state.objectNewMessages.set(objectId, value) }),
  );
  on(messagesActions.onUpdateNewMessageContent, (state, { objectId, newContent }) =>
    change(state, {
      objectNewMessages: state.objectNewMessages.set(objectId, { content: newContent }),
    }),
  );
  on(messagesActions.onSetRespondedMessageId, (state, { messageId }) =>
    change(state, { respondedMessageId: messageId }),
  );
  on(messagesActions.setIsMessagesListLoading, (state, { objectId, isLoading }) =>
    change(state, {
      objectIsMessagesListLoading: state.objectIsMessagesListLoading.set(objectId, isLoading),
    }),
  );
  on(messagesActions.onSetObjectTopVisibleItem, (state, { objectId, scrollHeight }) =>
    change(state, {
      objectTopVisibleItemData: scrollHeight
        ? state.objectTopVisibleItemData.set(objectId, scrollHeight)
        : state.objectTopVisibleItemData.delete(objectId),
    }),
  );

  // Last read messages, and users who are typing
  for (const action of [
    messagesActions.onCreateMessageRead,
    messagesActions.onUpdateMessageReadSuccess,
  ]) {
    on(action, (state, { messageReadId, messageId }) =>
      change(state, { objectReadData: state.objectReadData.set(messageReadId, messageId) }),
    );
  }
  on(messagesActions.onBatchMessageReadData, (state, { objectMessageReadData }) =>
    change(state, { objectReadData: state.objectReadData.merge(objectMessageReadData) }),
  );
  for (const action of [
    messagesActions.onCreateMessageKeyPressData,
    messagesActions.onUpdateMessageKeyPressData,
  ]) {
    on(action, (state, { id, lastKeypressTime }) =>
      change(state, { objectKeyPressData: state.objectKeyPressData.set(id, lastKeypressTime) }),
    );
  }
  on(messagesActions.onBatchMessageKeyPressData, (state, { objectMessageKeyPressData }) =>
    change(state, {
      objectKeyPressData: state.objectKeyPressData.merge(objectMessageKeyPressData),
    }),
  );

  on(messagesActions.onMessageReactionAddSuccess, (state, { actionResult: { data } }) =>
    addReaction(state, data.reactionId, data.reactionRecord),
  );
  on(messagesActions.onCreateMessageReactionData, (state, { id, reaction }) =>
    addReaction(state, id, reaction),
  );
  on(messagesActions.onUpdateMessageReactionData, (state, { id, reaction }) =>
    change(state, { reactionsData: changeRecord(state.reactionsData, id, reaction) }),
  );
  on(messagesActions.onMessageReactionRemoveSuccess, (state, { actionResult: { data } }) =>
    removeReaction(state, data.reactionId, data.messageId),
  );
  on(messagesActions.onRemoveMessageReactionData, (state, { id, messageId }) =>
    removeReaction(state, id, messageId),
  );
  on(messagesActions.onBatchMessageReactionData, (state, { messagesReactions, reactionsData }) =>
    change(state, {
      messagesReactions: putEntries(state.messagesReactions, messagesReactions),
      reactionsData: putEntries(state.reactionsData, reactionsData),
    }),
  );

  on(messagesActions.onCreateMessageAttachmentsIds, (state, { messageId, messageAttachmentsIds }) =>
    change(state, {
      messageAttachmentsIds: putEntry(
        state.messageAttachmentsIds,
        messageId,
        messageAttachmentsIds,
      ),
    }),
  );
  on(messagesActions.onBatchMessagesAttachmentsIds, (state, { messageAttachmentsIds }) =>
    change(state, {
      messageAttachmentsIds: putEntries(state.messageAttachmentsIds, messageAttachmentsIds),
    }),
  );
  on(messagesActions.onAttachFile, (state, { messageId, fileId }) =>
    change(state, {
      messageAttachmentsIds: state.messageAttachmentsIds.set(messageId, [fileId]),
    }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, () => initialState);
});

/** Returns the changes that add a message to the list of its chat, if it is not there yet. */
const addToMessageList = (
  { objectMessages }: MessagesState,
  objectId: string,
  messageId: string,
) => ({
  objectMessages: updateEntry(objectMessages, objectId, updateListWithNewItem(messageId)),
});

const removeFromMessageList = (
  { objectMessages }: MessagesState,
  objectId: string,
  messageId: string,
) => ({
  objectMessages: updateEntry(objectMessages, objectId, removeIdFromList(messageId)),
});

/**
 * Returns the time of a message sent from this device. The service sets the final time. Until the
 * app receives it, the message must come last in its chat, even if the device's clock is slow.
 */
const getSentMessageTime = (
  state: MessagesState,
  { messageId, objectId, createdAt }: SentMessage,
) =>
  state.messagesCreatedAt.get(messageId) ??
  Math.max(createdAt, findNewestMessage(state, objectId).time + 1);

/** Returns the changes that delete a message. Its read marks move to the message before it. */
function remove(state: MessagesState, objectId: string, messageId: string) {
  const { messagesCreatedAt, messagesData, objectReadData } = state;
  const before = findNewestMessage(state, objectId, messagesCreatedAt.get(messageId, 0));
  const marks = objectReadData.filter((readId) => readId === messageId);
  return {
    ...removeFromMessageList(state, objectId, messageId),
    messagesData: messagesData.delete(messageId),
    objectReadData: before.id ? objectReadData.merge(marks.map(() => before.id)) : objectReadData,
  };
}

/** Returns the newest message of a chat, or the newest one before the time `end`. */
function findNewestMessage(
  { messagesCreatedAt, objectMessages }: MessagesState,
  objectId: string,
  end = Infinity,
) {
  let newest = { id: "", time: 0 };
  for (const id of objectMessages.get(objectId, [])) {
    const time = messagesCreatedAt.get(id, 0);
    if (time >= newest.time && time < end) newest = { id, time };
  }
  return newest;
}

/** Merges the received fields into the stored message. */
const mergeMessage = ({ messagesData }: MessagesState, id: string, fields: Partial<Message>) =>
  Message.make({ ...messagesData.get(id), ...fields });

const changeMessage = (state: MessagesState, id: string, changes: Partial<Message>) =>
  change(state, { messagesData: changeRecord(state.messagesData, id, changes) });

const addReaction = (state: MessagesState, id: string, reaction: Reaction) =>
  change(state, {
    messagesReactions: updateEntry(
      state.messagesReactions,
      reaction.messageId,
      updateListWithNewItem(id),
    ),
    reactionsData: putEntry(state.reactionsData, id, reaction),
  });

const removeReaction = (state: MessagesState, id: string, messageId: string) =>
  change(state, {
    messagesReactions: updateEntry(state.messagesReactions, messageId, removeIdFromList(id)),
    reactionsData: state.reactionsData.delete(id),
  });
