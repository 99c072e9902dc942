import { Map as Table } from "immutable";
import type { EntityType } from "@/client/entityEnums";
import type { PickedFile } from "@/models/chat/files/File";
import type { MessageText, RichText } from "@/models/chat/text/richText";
import { defineFlatActions } from "@/store/actions";
import { makeObjectReadId } from "@/store/keys";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { defineRecord, parseEntities, field, listOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { groupIntoTable } from "@/store/tables";
import {
  parseUpdatedMessage,
  parseUpdatedReaction,
  parseCreatedMessage,
  parseCreatedReaction,
  parseKeyPress,
  parseLastReadMessage,
  parseDeletedMessage,
  parseDeletedReaction,
} from "./parseChatActivity";
import { Message } from "./Message";
import { Reaction } from "./Reaction";

/** Text that the user has typed in a chat, but not sent yet. */
export interface NewMessage {
  readonly content?: RichText;
}

/** The first visible item in the message list of a chat, and how far it is scrolled out of view. */
export interface TopVisibleItem {
  readonly id: string;
  readonly offset: number;
}

interface MessageIds {
  readonly messageId: string;
  readonly objectId: string;
}

/** A message that was written on this device. `createdAt` is the time on the device's clock. */
export interface SentMessage extends MessageIds {
  readonly message: Message;
  readonly createdAt: number;
}

interface MessageToTask {
  readonly messageId: string;
  /** If undefined, a new space is created. */
  readonly spaceId?: string | undefined;
  /** If undefined, a new list is created. */
  readonly listId?: string | undefined;
  /** User who is assigned to the new card. */
  readonly userId?: string | undefined;
  readonly cardName: string;
}

/** Content of an empty rich-text composer. Undefined, because this app writes no rich text. */
export const emptyDelta: RichText | undefined = undefined;

const Attachment = defineRecord({ messageId: field(text), fileId: field(text) });

const createMessageIdFields = (messageId: string) => ({ messageId });
const createResultPayloadFactory =
  <Data = unknown>() =>
  (actionResult: ActionResult<Data>) => ({ actionResult });

const createMessageBoardQuery = (
  containerId: string,
  limit?: number,
  containerType?: EntityType,
  force?: boolean,
) => ({ containerId, limit, containerType, force });

const { onBatchMessageData: onBatchMessagesData, ...actions } = defineFlatActions("MessagesModel", {
  // Messages of a chat
  onFetchMessageBoard: createMessageBoardQuery,
  onFetchMessageBoardIfDidNotFetchAlready: createMessageBoardQuery,
  onFetchMessageBoardSuccess: () => undefined,
  onFetchMessageBoardFailure: () => undefined,
  onBatchMessageData: (messages: unknown, messagesCreatedAt: Table<string, number>) => {
    const entities = parseEntities(messages);
    return {
      messages: getMapOfRecords(entities, Message.read),
      objectMessages: groupIntoTable(
        entities.flatMap(({ containerId, id }) => {
          const objectId = text(containerId);
          return objectId ? [[objectId, id]] : [];
        }),
      ),
      messagesCreatedAt,
    };
  },
  // Unused: no code dispatches or handles the next three actions.
  onAddMessagesBatch: () => undefined,
  onAddMessagesBatchSuccess: () => undefined,
  onAddMessagesBatchFailure: () => undefined,
  onBatchLatestActiveUserConversations: (
    objectMessages: Table<string, Ids>,
    messagesCreatedAt: Table<string, number>,
  ) => ({ objectMessages, messagesCreatedAt }),
  setIsMessagesListLoading: (objectId: string, isLoading: boolean) => ({ objectId, isLoading }),
  onSetObjectTopVisibleItem: (scrollHeight: TopVisibleItem | undefined, objectId: string) => ({
    objectId,
    scrollHeight,
  }),
  messageAdded: (message: Message, id: string) => ({ message, id }),
  onMessageBoundToObject: (messageId: string, objectId: string) => ({ messageId, objectId }),
  messageUnboundFromObject: (objectId: string, messageId: string) => ({ objectId, messageId }),
  /** Like `messageUnboundFromObject`, but for several messages. */
  onUnbindMessages: (objectId: string, messageIds: Ids) => ({ objectId, messageIds }),
  onCreateMessageData: parseCreatedMessage,
  onUpdateMessageData: parseUpdatedMessage,
  onRemoveMessageData: parseDeletedMessage,

  // Writing a message
  newMessageUpdated: (value: NewMessage, objectId: string, userId: string) => ({
    value,
    objectId,
    userId,
  }),
  onUpdateNewMessageContent: (
    newContent: RichText,
    objectId: string,
    ignoreDebounce: boolean = false,
  ) => ({ newContent, objectId, ignoreDebounce }),
  onRetrieveLocalStoredNewMessage: (objectId: string) => ({ objectId }),
  onRemovePersistentMessageContent: (objectId: string) => ({ objectId }),
  /** Sets the message that the next message replies to. Without an id, the next one is no reply. */
  onSetRespondedMessageId: (messageId: string | null = null) => ({ messageId }),
  onMessageSend: (
    content: MessageText,
    objectId: string,
    mentionedUserIds: Ids = [],
    hails: Ids = [],
    isLinkPreviewEnabled: boolean = true,
  ) => ({ text: content, objectId, mentionedUserIds, hails, isLinkPreviewEnabled }),
  onMessageSendSuccess: createResultPayloadFactory<SentMessage>(),
  onMessageSendFailure: createResultPayloadFactory(),

  setIsMessageBeingEdited: (messageId: string, isBeingEdited: boolean) => ({
    messageId,
    isBeingEdited,
  }),
  updateMessageNewText: (messageId: string, nextMessageValue: RichText) => ({
    messageId,
    nextMessageValue,
  }),
  onMessageEdit: (messageId: string, newText: RichText) => ({ messageId, newText }),
  onMessageEditSuccess: createResultPayloadFactory<{
    readonly messageId: string;
    readonly message: Message;
  }>(),
  onMessageEditFailure: createResultPayloadFactory(),
  onDeleteLinkPreview: createMessageIdFields,
  onDeleteLinkPreviewSuccess: createMessageIdFields,
  onDeleteLinkPreviewFailure: createMessageIdFields,
  onSetMessageDeleteConfirmationVisibility: (messageId: string, isVisible: boolean) => ({
    messageId,
    isVisible,
  }),
  onMessageDelete: (objectId: string, messageId: string) => ({ objectId, messageId }),
  onMessageDeleteSuccess: createResultPayloadFactory<MessageIds>(),
  onMessageDeleteFailure: createResultPayloadFactory(),
  onConvertMessageToTask: (messageId: string, projectId: string) => ({ messageId, projectId }),
  onConvertConversationMessageToTask: (message: MessageToTask) => message,
  onConvertMessageToCardComment: (messageId: string, destinationCardId: string) => ({
    messageId,
    destinationCardId,
  }),

  onCreateMessagesWithFiles: (files: readonly PickedFile[], objectId: string) => ({
    files,
    objectId,
  }),
  onCreateMessageAndAttachFile: (fileId: string, messageId: string, objectId: string) => ({
    fileId,
    messageId,
    objectId,
  }),
  onAttachFile: (fileId: string, messageId: string) => ({ fileId, messageId }),
  onCreateMessageAttachmentsIds: (messageId: string, fileIds: Ids, containerId: string) => ({
    messageId,
    messageAttachmentsIds: fileIds,
    containerId,
  }),
  /** Stores only the last file of a message, because the app sends each file as its own message. */
  onBatchMessagesAttachmentsIds: (attachments: unknown) => ({
    messageAttachmentsIds: Table(
      (listOf(Attachment.read)(attachments) ?? []).flatMap(({ messageId, fileId }) =>
        messageId && fileId ? [[messageId, [fileId]]] : [],
      ),
    ),
  }),

  onMessageReactionAdd: (messageId: string, emojiCode: string) => ({ messageId, emojiCode }),
  onMessageReactionAddSuccess: createResultPayloadFactory<{
    readonly messageId: string;
    readonly reactionId: string;
    readonly reactionRecord: Reaction;
  }>(),
  onMessageReactionAddFailure: createResultPayloadFactory(),
  onMessageReactionRemove: (messageId: string, reactionId: string) => ({ messageId, reactionId }),
  onMessageReactionRemoveSuccess: createResultPayloadFactory<{
    readonly messageId: string;
    readonly reactionId: string;
  }>(),
  onMessageReactionRemoveFailure: createResultPayloadFactory(),
  /** Stores reactions, and removes all other stored reactions of the messages in `messageIds`. */
  onBatchMessageReactionData: (reactions: unknown, messageIds: Ids = []) => {
    const entities = parseEntities(reactions);
    const none: Table<string, Ids> = Table(messageIds.map((id) => [id, []]));
    return {
      messagesReactions: none.merge(
        groupIntoTable(entities.map(({ messageId, id }) => [text(messageId) ?? "", id])),
      ),
      reactionsData: getMapOfRecords(entities, Reaction.from),
    };
  },
  onCreateMessageReactionData: parseCreatedReaction,
  onUpdateMessageReactionData: parseUpdatedReaction,
  onRemoveMessageReactionData: parseDeletedReaction,

  // Last read messages, and users who are typing
  onFetchMessagesMetadata: (containerId: string, containerType?: EntityType) => ({
    containerId,
    containerType,
  }),
  onUpdateMessageRead: (objectId: string, messageId: string, objectType?: EntityType) => ({
    objectId,
    messageId,
    objectType,
  }),
  onUpdateMessageReadSuccess: (
    messageId: string,
    containerId: string,
    containerType: EntityType,
    userId: string,
    messageUserId: string | undefined,
  ) => ({
    messageReadId: makeObjectReadId(containerId, userId),
    messageId,
    containerId,
    containerType,
    userId,
    messageUserId,
  }),
  onCreateMessageRead: (objectId: string, userId: string, messageId: string) => ({
    messageReadId: makeObjectReadId(objectId, userId),
    messageId,
  }),
  onUpdateMessageReadData: parseLastReadMessage,
  onBatchMessageReadData: (objectMessageReadData: Table<string, string>) => ({
    objectMessageReadData,
  }),
  onUpdateMessageKeyPress: (objectId: string, userId: string, timestamp: number) => ({
    objectId,
    userId,
    timestamp,
  }),
  onUpdateMessageKeyPressSuccess: createResultPayloadFactory(),
  onCreateMessageKeyPressData: parseKeyPress,
  onUpdateMessageKeyPressData: parseKeyPress,
  onBatchMessageKeyPressData: (objectMessageKeyPressData: Table<string, number>) => ({
    objectMessageKeyPressData,
  }),
});

/**
 * The fields of these actions are beside `type`, not in a `payload`. Unlike its name, the type of
 * `onBatchMessagesData` is "MessagesModel/onBatchMessageData", without an "s".
 */
export const messagesActions = { onBatchMessagesData, ...actions };
export type MessagesAction<Name extends keyof typeof messagesActions> = ReturnType<
  (typeof messagesActions)[Name]
>;
