import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useFileDownload } from "@/components/common/attachments/fileDownload";
import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { filesSelectors } from "@/models/chat/files/selectors";
import { messagesActions } from "@/models/chat/messages/actions";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { messagePlainText } from "@/models/chat/text/messagePlainText";
import { copyText } from "@/platform/clipboard";
import { useDispatch, useSelector, useStore } from "@/store/views";

/** Returns the data and the actions for the options of a message. Each action closes the modal. */
export function useMessageOptions(messageId: string, onClose: () => void) {
  const store = useStore();
  const dispatch = useDispatch();
  const { onDownloadFile } = useFileDownload();
  const message = { messageId };
  const fileId = useSelector((state) =>
    chatSelectors.selectMessageFirstAttachmentId(state, message),
  );
  const isOwn = useSelector((state) =>
    chatSelectors.selectDoesMessageBelongToCurrentUser(state, message),
  );
  const isKnown = useSelector((state) => !!messagesSelectors.selectMessage(state, message));
  useChangeEffect(isKnown, onClose); // the author may delete the message while the modal is open
  const getContainerId = () =>
    messagesSelectors.selectMessageContainerId(store.getState(), message) ?? "";

  return {
    showsText: useSelector((state) => chatSelectors.selectMessageShowsText(state, message)),
    hasFile: fileId !== undefined,
    /** Whether the user has written the message. Only then can the user delete it. */
    isOwn,
    copy: () => {
      const state = store.getState();
      const text = messagesSelectors.selectMessageText(state, message);
      void copyText(messagePlainText(text, usersSelectors.selectUsersNicknames(state)));
      onClose();
    },
    convertToCard: () => {
      const projectId = getContainerId();
      onClose();
      NavigationService.navigate(Routes.CONVERT_MESSAGE_TO_CARD, { messageId, projectId });
    },
    addReaction: (emojiCode: string) => {
      dispatch(messagesActions.onMessageReactionAdd(messageId, emojiCode));
      onClose();
    },
    download: () => {
      const state = store.getState();
      const file = { fileId: fileId ?? "" };
      const name = filesSelectors.selectFileName(state, file);
      const url = filesSelectors.selectFileUrl(state, file);
      if (!name || !url) return;
      onDownloadFile(name, url);
      onClose();
    },
    remove: () => {
      if (!isOwn) return;
      dispatch(messagesActions.onMessageDelete(getContainerId(), messageId));
      onClose();
    },
  };
}
