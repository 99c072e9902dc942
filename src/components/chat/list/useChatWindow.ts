import { useState } from "react";
import { Dimensions } from "react-native";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useSelector, useStore } from "@/store/views";
import {
  followList,
  getPageSize,
  openWindow,
  showNewer,
  showOlder,
  showsNewest,
  type ChatWindow,
  type Hold,
} from "./chatWindow";

const screenHeight = Dimensions.get("window").height;

export const pageSize = getPageSize(screenHeight);

interface ChatView {
  readonly window: ChatWindow;
  readonly hold: Hold | undefined;
  readonly isLoaded: boolean;
}

/** Manages which messages of a chat are shown, and at which position the list opens. */
export function useChatWindow(objectId: string, isLoaded: boolean) {
  const store = useStore();
  const object = { objectId };
  const list = useSelector((state) =>
    chatSelectors.selectMessageList(state, { objectId, withActivities: false }),
  );
  const newestId = list.at(-1)?.id;
  const isNewestOwn = useSelector((state) =>
    chatSelectors.selectDoesMessageBelongToCurrentUser(state, { messageId: newestId ?? "" }),
  );
  const lastReadId = useSelector((state) => chatSelectors.selectLastReadMessageId(state, object));
  const savedPlace = useSelector((state) =>
    messagesSelectors.selectObjectTopVisibleItem(state, object),
  );

  const showNewest = (): ChatView => ({
    window: openWindow(list, { id: newestId ?? "", offset: 0 }, screenHeight),
    hold: "bottom",
    isLoaded,
  });

  /**
   * Opens the chat at the last message that the user has read. If that is the newest message, opens
   * the chat where the user left it, or else at the bottom.
   */
  function open(): ChatView {
    const place = lastReadId && lastReadId !== newestId ? { id: lastReadId, offset: 0 } : undefined;
    const hold = [place, savedPlace].find((known) => list.some(({ id }) => id === known?.id));
    return hold ? { window: openWindow(list, hold, screenHeight), hold, isLoaded } : showNewest();
  }

  /**
   * Whether the list now contains a message that the user has just sent. It may not be the newest
   * one, because another user may have answered it already.
   */
  function hasSentSince(known: ChatWindow["list"]): boolean {
    const knownIds = new Set(known.map(({ id }) => id));
    // Ignore messages above the known ones. They belong to an older page, and were sent long ago.
    const firstKnown = Math.max(
      0,
      list.findIndex(({ id }) => knownIds.has(id)),
    );
    const isSentHere = (objectId: string) =>
      !!requestSelectors.selectRequestStatus(store.getState(), {
        requestType: "sendMessage",
        objectId,
      });
    return list
      .slice(firstKnown)
      .some(({ id }) => !knownIds.has(id) && ((id === newestId && isNewestOwn) || isSentHere(id)));
  }

  function follow(view: ChatView): ChatView {
    // Only the first response shows which messages are unread. So choose the opening position
    // again, unless the user has already scrolled.
    if (isLoaded && !view.isLoaded && view.hold) return open();
    const window = followList(view.window, list);
    if (!window) return open();
    if (!hasSentSince(view.window.list)) return { ...view, window, isLoaded };
    return showsNewest(view.window) ? { window, hold: "bottom", isLoaded } : showNewest();
  }

  const [view, setView] = useState(open);
  const change = (changed: (window: ChatWindow) => ChatWindow) =>
    setView((latest) => ({ ...latest, window: changed(latest.window) }));
  if (view.window.list !== list || view.isLoaded !== isLoaded) setView(follow(view));

  return {
    ...view,
    onShowOlder: () => change((window) => showOlder(window, pageSize)),
    onShowNewer: () => change((window) => showNewer(window, pageSize)),
    onRelease: () => setView((latest) => ({ ...latest, hold: undefined })),
  };
}
