import { createLocalStorage } from "@/client/localStorage";
import { isEmptyMessage, parseMessageText } from "@/models/chat/text/richText";
import { cps, delay, put, type Workflow } from "@/store/effects";
import { toggleDebounceTime } from "@/store/time";
import { messagesActions, type MessagesAction } from "./actions";

// Only the web client uses these workflows. They keep unsent messages after a restart.

const localStorage = createLocalStorage();

const newMessageKey = (objectId: string) => `newMessage::${objectId}`;

export function* onUpdateNewMessageContent({
  newContent,
  objectId,
  ignoreDebounce,
}: MessagesAction<"onUpdateNewMessageContent">): Workflow {
  if (!ignoreDebounce) yield* delay(toggleDebounceTime);
  if (isEmptyMessage(newContent)) {
    yield* cps(localStorage.removeItem, newMessageKey(objectId));
  } else {
    yield* cps(localStorage.setItem, newMessageKey(objectId), JSON.stringify(newContent));
  }
}

export function* onRetrieveLocalStoredNewMessage({
  objectId,
}: MessagesAction<"onRetrieveLocalStoredNewMessage">): Workflow {
  const stored = yield* cps(localStorage.getItem, newMessageKey(objectId));
  const content = parseMessageText(stored ?? "");
  if (typeof content !== "string") {
    yield* put(messagesActions.onUpdateNewMessageContent(content, objectId));
  }
}

export const onRemovePersistentMessageContent = ({
  objectId,
}: MessagesAction<"onRemovePersistentMessageContent">): Workflow =>
  cps(localStorage.removeItem, newMessageKey(objectId));
