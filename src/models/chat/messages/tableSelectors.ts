import type { RootState } from "@/store/rootState";
import type { MessagesState } from "./reducer";

const messagesDomain = (state: RootState): MessagesState => state.MessagesModel;

const createTableSelector =
  <Name extends keyof MessagesState>(name: Name) =>
  (state: RootState): MessagesState[Name] =>
    messagesDomain(state)[name];

export const messagesTableSelectors = {
  messagesDomain,
  selectMessagesData: createTableSelector("messagesData"),
  selectMessagesCreatedAt: createTableSelector("messagesCreatedAt"),
  selectObjectMessages: createTableSelector("objectMessages"),
  selectMessagesReactions: createTableSelector("messagesReactions"),
  selectObjectReadDataDomain: createTableSelector("objectReadData"),
  selectObjectKeyPressDataDomain: createTableSelector("objectKeyPressData"),
  selectReactionsDataDomain: createTableSelector("reactionsData"),
  selectObjectNewMessages: createTableSelector("objectNewMessages"),
  selectObjectTopVisibleItemDomain: createTableSelector("objectTopVisibleItemData"),
  selectMessageAttachmentsDomain: createTableSelector("messageAttachmentsIds"),
  selectCurrentEditingMessageId: createTableSelector("currentEditingMessageId"),
  selectRespondedMessageId: createTableSelector("respondedMessageId"),
};
