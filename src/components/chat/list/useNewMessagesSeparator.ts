import { useMemo, useState } from "react";
import { ChatItemType, type ChatItem } from "@/models/chat/messages/chatItems";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useSelector } from "@/store/views";

const newMessagesSeparator: ChatItem = {
  id: ChatItemType.NEW_MESSAGES_SEPARATOR,
  type: ChatItemType.NEW_MESSAGES_SEPARATOR,
  timestamp: undefined,
};

/** Requests that mark a message as read. Sending a message also marks it as read. */
const markAsReadRequestTypes = ["updateMessageRead", "sendMessage"] as const;

/** Adds the line "New messages" above the first unread message of another user. */
export function useNewMessagesSeparator(
  objectId: string,
  items: readonly ChatItem[],
): readonly ChatItem[] {
  const lastReadId = useInitialLastReadId(objectId);
  const firstNew = useSelector((state) => {
    const lastRead = items.findIndex(({ id }) => id === lastReadId);
    return lastRead < 0
      ? -1
      : items.findIndex(
          ({ id, type }, place) =>
            place > lastRead &&
            type === ChatItemType.MESSAGE &&
            !chatSelectors.selectDoesMessageBelongToCurrentUser(state, { messageId: id }),
        );
  });
  return useMemo(
    () =>
      firstNew < 0
        ? items
        : [...items.slice(0, firstNew), newMessagesSeparator, ...items.slice(firstNew)],
    [items, firstNew],
  );
}

/**
 * Returns the last message that the user had read before opening the chat. Messages read on this
 * device don't move the line "New messages", but messages read on another device can.
 */
function useInitialLastReadId(objectId: string) {
  // Newest message in the store. The list renders new messages a moment later.
  const newestId = useSelector((state) =>
    chatSelectors.selectLastMessageId(state, { objectId, withActivities: false }),
  );
  const lastReadId = useSelector((state) =>
    chatSelectors.selectLastReadMessageId(state, { objectId }),
  );
  // Whether `lastReadId` was read or sent on this device. Comparing it with the newest message is not
  // enough, because another message may have arrived since.
  const isReadHere = useSelector((state) =>
    markAsReadRequestTypes.some(
      (requestType) =>
        requestSelectors.selectRequestStatus(state, { requestType, objectId: lastReadId }) !==
        undefined,
    ),
  );
  const [known, setKnown] = useState({ lastReadId, onOpening: lastReadId });
  if (lastReadId === known.lastReadId) return known.onOpening;
  const moves = known.lastReadId === undefined || (lastReadId !== newestId && !isReadHere);
  const onOpening = moves ? lastReadId : known.onOpening;
  setKnown({ lastReadId, onOpening });
  return onOpening;
}
