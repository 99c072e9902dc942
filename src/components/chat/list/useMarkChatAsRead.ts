import { useEffect, useEffectEvent } from "react";
import { messagesActions } from "@/models/chat/messages/actions";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { notificationsActions } from "@/models/notifications/actions";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";
import type { ChatObject } from "./useMessageFetch";
import { useIsInFront } from "./useIsInFront";

/** Marks a chat and its notifications as read whenever its newest message is visible. */
export function useMarkChatAsRead(
  { objectId, objectType }: ChatObject,
  newestId: string | undefined,
  isNewestInSight: boolean,
) {
  const store = useStore();
  const dispatch = useDispatch();
  const isInFront = useIsInFront();
  const isSending = useSelector((state) =>
    requestSelectors.selectRequestIsLoading(state, {
      requestType: "sendMessage",
      objectId: newestId,
    }),
  );
  const hasNotifications = useSelector((state) =>
    notificationsSelectors.selectAreThereUnreadObjectNotifications(state, { objectId }),
  );

  const markRead = useEffectEvent(() => {
    const state = store.getState();
    const isUnread =
      newestId !== chatSelectors.selectLastReadMessageId(state, { objectId }) ||
      projectsSelectors.selectProjectHasUnreadMessages(state, { projectId: objectId });
    if (newestId && isUnread) {
      dispatch(messagesActions.onUpdateMessageRead(objectId, newestId, objectType));
    }
    if (hasNotifications) dispatch(notificationsActions.onResetUnreadNotifications(objectId));
  });
  const isRead = isNewestInSight && isInFront && !isSending;
  useEffect(() => {
    if (isRead) markRead();
  }, [isRead, newestId, hasNotifications]);
}
