import { useState } from "react";
import { Dimensions } from "react-native";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import { useSelector, useStore } from "@/store/views";
import {
  updateWindowItems,
  getPageSize,
  createWindowAt,
  addNewerItems,
  addOlderItems,
  includesNewest,
  type ChatWindow,
  type HeldPosition,
} from "./chatWindow";

const screenHeight = Dimensions.get("window").height;

export const messagePageSize = getPageSize(screenHeight);

interface ChatView {
  readonly window: ChatWindow;
  readonly hold: HeldPosition | undefined;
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
    window: createWindowAt(list, { id: newestId ?? "", offset: 0 }, screenHeight),
    hold: "bottom",
    isLoaded,
  });

  /**
   * Opens the chat at the last message that the user has read. If that is the newest message, opens
   * the chat where the user left it, or else at the bottom.
   */
  function createOpeningView(): ChatView {
    const place = lastReadId && lastReadId !== newestId ? { id: lastReadId, offset: 0 } : undefined;
    const hold = [place, savedPlace].find((known) => list.some(({ id }) => id === known?.id));
    return hold
      ? { window: createWindowAt(list, hold, screenHeight), hold, isLoaded }
      : showNewest();
  }

  /**
   * Whether the list now contains a message that the user has just sent. It is not always the
   * newest one, because another user may have answered it already.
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

  function updateView(view: ChatView): ChatView {
    // Before the first response, the app does not know which messages are unread. So choose the
    // opening position again, unless the user has already scrolled.
    if (isLoaded && !view.isLoaded && view.hold) return createOpeningView();
    const window = updateWindowItems(view.window, list);
    if (!window) return createOpeningView();
    if (!hasSentSince(view.window.list)) return { ...view, window, isLoaded };
    return includesNewest(view.window) ? { window, hold: "bottom", isLoaded } : showNewest();
  }

  const [view, setView] = useState(createOpeningView);
  const change = (changed: (window: ChatWindow) => ChatWindow) =>
    setView((latest) => ({ ...latest, window: changed(latest.window) }));
  if (view.window.list !== list || view.isLoaded !== isLoaded) setView(updateView(view));

  return {
    ...view,
    onShowOlder: () => change((window) => addOlderItems(window, messagePageSize)),
    onShowNewer: () => change((window) => addNewerItems(window, messagePageSize)),
    onRelease: () => setView((latest) => ({ ...latest, hold: undefined })),
  };
}
