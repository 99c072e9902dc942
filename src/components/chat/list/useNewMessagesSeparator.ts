import { useMemo, useState } from "react";
import { ChatItemType, type ChatItem } from "@/models/chat/messages/chatItems";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useSelector } from "@/store/views";

const separator: ChatItem = {
  id: ChatItemType.NEW_MESSAGES_SEPARATOR,
  type: ChatItemType.NEW_MESSAGES_SEPARATOR,
  timestamp: undefined,
};

/** Adds a line above the first message that somebody else wrote since the person last read the chat. */
export function useNewMessagesSeparator(
  objectId: string,
  items: readonly ChatItem[],
): readonly ChatItem[] {
  const lastReadId = useLastReadIdOnOpening(objectId);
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
      firstNew < 0 ? items : [...items.slice(0, firstNew), separator, ...items.slice(firstNew)],
    [items, firstNew],
  );
}

/** Reading on to the end leaves the line where it is; a mark that another phone sets moves it. */
function useLastReadIdOnOpening(objectId: string) {
  // Of all that is known: what the list shows follows a moment later.
  const newestId = useSelector((state) =>
    chatSelectors.selectLastMessageId(state, { objectId, withActivities: false }),
  );
  const lastReadId = useSelector((state) =>
    chatSelectors.selectLastReadMessageId(state, { objectId }),
  );
  // Another message may have come before the mark of the last one shows.
  const isReadHere = useSelector(
    (state) =>
      requestSelectors.selectRequestStatus(state, {
        requestType: "updateMessageRead",
        objectId: lastReadId,
      }) !== undefined,
  );
  const [known, setKnown] = useState({ lastReadId, onOpening: lastReadId });
  if (lastReadId === known.lastReadId) return known.onOpening;
  const moves = known.lastReadId === undefined || (lastReadId !== newestId && !isReadHere);
  const onOpening = moves ? lastReadId : known.onOpening;
  setKnown({ lastReadId, onOpening });
  return onOpening;
}
