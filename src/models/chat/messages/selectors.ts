import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import type { MessagesState } from "./reducer";

const messagesDomain = (state: RootState): MessagesState => state.MessagesModel;

const selectTable =
  <Name extends keyof MessagesState>(name: Name) =>
  (state: RootState): MessagesState[Name] =>
    messagesDomain(state)[name];

const selectMessagesCreatedAt = selectTable("messagesCreatedAt");
const selectObjectMessages = selectTable("objectMessages");

const noIds: Ids = [];

export const messagesSelectors = {
  messagesDomain,
  selectMessagesData: selectTable("messagesData"),
  selectMessagesCreatedAt,
  selectObjectMessages,
  selectMessagesReactions: selectTable("messagesReactions"),
  selectObjectReadDataDomain: selectTable("objectReadData"),
  selectObjectKeyPressDataDomain: selectTable("objectKeyPressData"),
  selectReactionsDataDomain: selectTable("reactionsData"),
  selectObjectNewMessages: selectTable("objectNewMessages"),
  selectObjectTopVisibleItemDomain: selectTable("objectTopVisibleItemData"),
  selectMessageAttachmentsDomain: selectTable("messageAttachmentsIds"),
  selectCurrentEditingMessageId: selectTable("currentEditingMessageId"),
  selectRespondedMessageId: selectTable("respondedMessageId"),

  /** The oldest first; what has no time yet comes last. */
  selectObjectMessageIdsInOrder: createKeyedSelector(
    ["objectId"],
    [
      (state: RootState, { objectId }: { readonly objectId: string }) =>
        selectObjectMessages(state).get(objectId, noIds),
      selectMessagesCreatedAt,
    ],
    (ids, createdAt): Ids => {
      const timeOf = (id: string) => createdAt.get(id) || Number.MAX_VALUE;
      return [...ids].sort((a, b) => timeOf(a) - timeOf(b));
    },
  ),
};
