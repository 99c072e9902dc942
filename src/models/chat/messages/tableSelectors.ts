import type { RootState } from "@/store/rootState";
import type { MessagesState } from "./reducer";

const messagesDomain = (state: RootState): MessagesState => state.MessagesModel;

const selectTable =
  <Name extends keyof MessagesState>(name: Name) =>
  (state: RootState): MessagesState[Name] =>
    messagesDomain(state)[name];

export const messagesTableSelectors = {
  messagesDomain,
  selectMessagesData: selectTable("messagesData"),
  selectMessagesCreatedAt: selectTable("messagesCreatedAt"),
  selectObjectMessages: selectTable("objectMessages"),
  selectMessagesReactions: selectTable("messagesReactions"),
  selectObjectReadDataDomain: selectTable("objectReadData"),
  selectObjectKeyPressDataDomain: selectTable("objectKeyPressData"),
  selectReactionsDataDomain: selectTable("reactionsData"),
  selectObjectNewMessages: selectTable("objectNewMessages"),
  selectObjectTopVisibleItemDomain: selectTable("objectTopVisibleItemData"),
  selectMessageAttachmentsDomain: selectTable("messageAttachmentsIds"),
  selectCurrentEditingMessageId: selectTable("currentEditingMessageId"),
  selectRespondedMessageId: selectTable("respondedMessageId"),
};
