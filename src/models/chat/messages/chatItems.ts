import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import type { Message } from "./Message";

export const ChatItemType = {
  DATE_SEPARATOR: "date-separator",
  MESSAGE: "message",
  ACTIVITY: "activity",
  NEW_MESSAGES_SEPARATOR: "new-messages-separator",
} as const;
export type ChatItemType = (typeof ChatItemType)[keyof typeof ChatItemType];

/** A row of a chat. */
export interface ChatItem {
  readonly id: string;
  readonly timestamp: number | undefined;
  readonly type: ChatItemType;
}

type Times = Table<string, number>;

/** What decides on the place of a message in its chat, and on how it looks there. */
interface PlacedMessage {
  readonly id: string;
  readonly timestamp: number | undefined;
  /** Missing while the phone knows no more than that there is such a message. */
  readonly message: Message | undefined;
}

const timeOf = ({ timestamp }: Pick<ChatItem, "timestamp">) => timestamp || Number.MAX_VALUE;

/**
 * The messages of a chat, the oldest first; what has no time yet comes last. A chat may have 10,000 of
 * them: each is looked up here, once, for all that is made of the list.
 */
export const placeMessages = (
  ids: Ids,
  createdAt: Times,
  messages: Table<string, Message>,
): readonly PlacedMessage[] =>
  ids
    .map((id) => ({ id, timestamp: createdAt.get(id), message: messages.get(id) }))
    .sort((a, b) => timeOf(a) - timeOf(b));

/** The messages, each day's first under a separator, and between them what else has happened. */
export function listChatItems(messages: readonly PlacedMessage[], activityTimes: Times) {
  const items: ChatItem[] = [];
  let endOfDay = 0;
  for (const { id, timestamp, message } of messages) {
    if (!message) continue;
    if (timestamp && timestamp >= endOfDay) {
      items.push({
        id: [ChatItemType.DATE_SEPARATOR, timestamp].join("::"),
        timestamp,
        type: ChatItemType.DATE_SEPARATOR,
      });
      endOfDay = new Date(timestamp).setHours(24, 0, 0, 0);
    }
    items.push({ id, timestamp, type: ChatItemType.MESSAGE });
  }
  if (activityTimes.isEmpty()) return items;
  activityTimes.forEach((timestamp, id) => {
    items.push({ id, timestamp, type: ChatItemType.ACTIVITY });
  });
  return items.sort((a, b) => timeOf(a) - timeOf(b));
}

const CONTINUATION_WINDOW = 10 * 60 * 1000;

/** The messages that need no name above them: their author has just written the one before. */
export function findContinuations(messages: readonly PlacedMessage[]): ReadonlySet<string> {
  const continuations = new Set<string>();
  let previous = { userId: "", timestamp: 0 };
  for (const { id, timestamp, message } of messages) {
    const userId = message?.userId;
    if (!userId || !timestamp) continue;
    const isSoon = timestamp <= previous.timestamp + CONTINUATION_WINDOW;
    if (userId === previous.userId && isSoon) continuations.add(id);
    previous = { userId, timestamp };
  }
  return continuations;
}
