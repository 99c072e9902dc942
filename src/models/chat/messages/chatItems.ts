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

/** A row in the message list of a chat. */
export interface ChatItem {
  readonly id: string;
  readonly timestamp: number | undefined;
  readonly type: ChatItemType;
}

type TimestampById = Table<string, number>;

/** Data that determines the position of a message in its chat, and whether it shows its author. */
interface SortedMessage {
  readonly id: string;
  readonly timestamp: number | undefined;
  /** Undefined if only the id and the time of the message are stored. */
  readonly message: Message | undefined;
}

const getSortTime = ({ timestamp }: Pick<ChatItem, "timestamp">) => timestamp || Number.MAX_VALUE;

/**
 * Returns a chat's messages from oldest to newest. Messages without a time come last. A chat may
 * have 10,000 messages, so selectors share this result instead of looking up each message again.
 */
export const sortMessagesByTime = (
  ids: Ids,
  createdAt: TimestampById,
  messages: Table<string, Message>,
): readonly SortedMessage[] =>
  ids
    .map((id) => ({ id, timestamp: createdAt.get(id), message: messages.get(id) }))
    .sort((a, b) => getSortTime(a) - getSortTime(b));

/** Returns the rows of a chat by time: messages, history entries, and a separator for each day. */
export function createChatItems(messages: readonly SortedMessage[], activityTimes: TimestampById) {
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
  return items.sort((a, b) => getSortTime(a) - getSortTime(b));
}

const CONTINUATION_WINDOW_MS = 10 * 60 * 1000;

/**
 * Returns the messages that are shown without the name of their author, because the same user wrote
 * the previous message less than 10 minutes earlier.
 */
export function findContinuations(messages: readonly SortedMessage[]): ReadonlySet<string> {
  const continuations = new Set<string>();
  let previous = { userId: "", timestamp: 0 };
  for (const { id, timestamp, message } of messages) {
    const userId = message?.userId;
    if (!userId || !timestamp) continue;
    const isSoon = timestamp <= previous.timestamp + CONTINUATION_WINDOW_MS;
    if (userId === previous.userId && isSoon) continuations.add(id);
    previous = { userId, timestamp };
  }
  return continuations;
}
