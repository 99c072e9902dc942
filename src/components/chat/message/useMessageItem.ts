import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { appSelectors } from "@/store/app/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useSelector } from "@/store/views";

export function useMessageItem(messageId: string) {
  const message = { messageId };
  const sending = { requestType: "sendMessage", objectId: messageId } as const;
  return {
    userId: useSelector((state) => messagesSelectors.selectMessageUser(state, message)),
    createdAt: useSelector((state) => messagesSelectors.selectMessageCreatedAt(state, message)),
    showsText: useSelector((state) => chatSelectors.selectMessageShowsText(state, message)),
    attachmentId: useSelector((state) =>
      chatSelectors.selectMessageFirstAttachmentId(state, message),
    ),
    isContinuation: useSelector((state) =>
      messagesSelectors.selectMessageIsContinuation(state, {
        messageId,
        objectId: messagesSelectors.selectMessageContainerId(state, message) ?? "",
      }),
    ),
    isRefused: useSelector((state) => requestSelectors.selectRequestIsFailure(state, sending)),
    isWaiting: useSelector(
      (state) =>
        appSelectors.selectIsConnectionLost(state) &&
        requestSelectors.selectRequestIsLoading(state, sending),
    ),
  };
}
