import { Map as Table } from "immutable";
import type { EntityType } from "@/client/entityEnums";
import type { PickedFile } from "@/models/chat/files/File";
import type { MessageText, RichText } from "@/models/chat/text/richText";
import { defineFlatActions } from "@/store/actions";
import { makeObjectReadId } from "@/store/keys";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { defineRecord, entitiesOf, field, listOf, text } from "@/store/records";
import type { ActionResult } from "@/store/results/actionResult";
import { groupEntries } from "@/store/tables";
import {
  changedMessage,
  changedReaction,
  createdMessage,
  createdReaction,
  keyPress,
  readMark,
  removedMessage,
  removedReaction,
} from "./chatActivity";
import { Message } from "./Message";
import { Reaction } from "./Reaction";

/** The unsent content of an object's composer. */
export interface NewMessage {
  readonly content?: RichText;
}

/** The item at the top of the window of an object's message list, and how far it is scrolled out. */
export interface TopVisibleItem {
  readonly id: string;
  readonly offset: number;
}

interface MessageIds {
  readonly messageId: string;
  readonly objectId: string;
}

/** A message that is written here, and when that was by the phone's clock. */
export interface SentMessage extends MessageIds {
  readonly message: Message;
  readonly createdAt: number;
}

interface MessageToTask {
  readonly messageId: string;
  /** Without one, a new space is made. */
  readonly spaceId?: string | undefined;
  /** Without one, a new list is made. */
  readonly listId?: string | undefined;
  /** Who is assigned to the card. */
  readonly userId?: string | undefined;
  readonly cardName: string;
}

/** What an empty composer holds where an editor writes documents. The phone has no such editor. */
export const emptyDelta: RichText | undefined = undefined;

const Attachment = defineRecord({ messageId: field(text), fileId: field(text) });

const withMessageId = (messageId: string) => ({ messageId });
const withResult =
  <Data = unknown>() =>
  (actionResult: ActionResult<Data>) => ({ actionResult });

const fetchMessageBoard = (
  containerId: string,
  limit?: number,
  containerType?: EntityType,
  force?: boolean,
) => ({ containerId, limit, containerType, force });

const { onBatchMessageData: onBatchMessagesData, ...actions } = defineFlatActions("MessagesModel", {
  // Messages of an object
  onFetchMessageBoard: fetchMessageBoard,
  onFetchMessageBoardIfDidNotFetchAlready: fetchMessageBoard,
  onFetchMessageBoardSuccess: () => undefined,
  onFetchMessageBoardFailure: () => undefined,
  onBatchMessageData: (messages: unknown, messagesCreatedAt: Table<string, number>) => {
    const entities = entitiesOf(messages);
    return {
      messages: getMapOfRecords(entities, Message.read),
      objectMessages: groupEntries(
        entities.flatMap(({ containerId, id }) => {
          const objectId = text(containerId);
          return objectId ? [[objectId, id]] : [];
        }),
      ),
      messagesCreatedAt,
    };
  },
  // Reserved: nothing sends these, or answers them.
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
  /** The same for many at once. */
  onUnbindMessages: (objectId: string, messageIds: Ids) => ({ objectId, messageIds }),
  onCreateMessageData: createdMessage,
  onUpdateMessageData: changedMessage,
  onRemoveMessageData: removedMessage,

  // Writing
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
  /** Without an id, the next message is no reply. */
  onSetRespondedMessageId: (messageId: string | null = null) => ({ messageId }),
  onMessageSend: (
    content: MessageText,
    objectId: string,
    mentionedUserIds: Ids = [],
    hails: Ids = [],
    isLinkPreviewEnabled: boolean = true,
  ) => ({ text: content, objectId, mentionedUserIds, hails, isLinkPreviewEnabled }),
  onMessageSendSuccess: withResult<SentMessage>(),
  onMessageSendFailure: withResult(),

  // Changing a message
  setIsMessageBeingEdited: (messageId: string, isBeingEdited: boolean) => ({
    messageId,
    isBeingEdited,
  }),
  updateMessageNewText: (messageId: string, nextMessageValue: RichText) => ({
    messageId,
    nextMessageValue,
  }),
  onMessageEdit: (messageId: string, newText: RichText) => ({ messageId, newText }),
  onMessageEditSuccess: withResult<{ readonly messageId: string; readonly message: Message }>(),
  onMessageEditFailure: withResult(),
  onDeleteLinkPreview: withMessageId,
  onDeleteLinkPreviewSuccess: withMessageId,
  onDeleteLinkPreviewFailure: withMessageId,
  onSetMessageDeleteConfirmationVisibility: (messageId: string, isVisible: boolean) => ({
    messageId,
    isVisible,
  }),
  onMessageDelete: (objectId: string, messageId: string) => ({ objectId, messageId }),
  onMessageDeleteSuccess: withResult<MessageIds>(),
  onMessageDeleteFailure: withResult(),
  onConvertMessageToTask: (messageId: string, projectId: string) => ({ messageId, projectId }),
  onConvertConversationMessageToTask: (message: MessageToTask) => message,
  onConvertMessageToCardComment: (messageId: string, destinationCardId: string) => ({
    messageId,
    destinationCardId,
  }),

  // Files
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
  /** Of several files of one message the last stays. */
  onBatchMessagesAttachmentsIds: (attachments: unknown) => ({
    messageAttachmentsIds: Table(
      (listOf(Attachment.read)(attachments) ?? []).flatMap(({ messageId, fileId }) =>
        messageId && fileId ? [[messageId, [fileId]]] : [],
      ),
    ),
  }),

  // Reactions
  onMessageReactionAdd: (messageId: string, emojiCode: string) => ({ messageId, emojiCode }),
  onMessageReactionAddSuccess: withResult<{
    readonly messageId: string;
    readonly reactionId: string;
    readonly reactionRecord: Reaction;
  }>(),
  onMessageReactionAddFailure: withResult(),
  onMessageReactionRemove: (messageId: string, reactionId: string) => ({ messageId, reactionId }),
  onMessageReactionRemoveSuccess: withResult<{
    readonly messageId: string;
    readonly reactionId: string;
  }>(),
  onMessageReactionRemoveFailure: withResult(),
  /** Of the messages that are named there are no others. */
  onBatchMessageReactionData: (reactions: unknown, messageIds: Ids = []) => {
    const entities = entitiesOf(reactions);
    const none: Table<string, Ids> = Table(messageIds.map((id) => [id, []]));
    return {
      messagesReactions: none.merge(
        groupEntries(entities.map(({ messageId, id }) => [text(messageId) ?? "", id])),
      ),
      reactionsData: getMapOfRecords(entities, Reaction.from),
    };
  },
  onCreateMessageReactionData: createdReaction,
  onUpdateMessageReactionData: changedReaction,
  onRemoveMessageReactionData: removedReaction,

  // Who has read how far, and who is typing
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
  onUpdateMessageReadData: readMark,
  onBatchMessageReadData: (objectMessageReadData: Table<string, string>) => ({
    objectMessageReadData,
  }),
  onUpdateMessageKeyPress: (objectId: string, userId: string, timestamp: number) => ({
    objectId,
    userId,
    timestamp,
  }),
  onUpdateMessageKeyPressSuccess: withResult(),
  onCreateMessageKeyPressData: keyPress,
  onUpdateMessageKeyPressData: keyPress,
  onBatchMessageKeyPressData: (objectMessageKeyPressData: Table<string, number>) => ({
    objectMessageKeyPressData,
  }),
});

/** Their fields stand beside `type`. The type of the first is "MessagesModel/onBatchMessageData". */
export const messagesActions = { onBatchMessagesData, ...actions };
export type MessagesAction<Name extends keyof typeof messagesActions> = ReturnType<
  (typeof messagesActions)[Name]
>;
