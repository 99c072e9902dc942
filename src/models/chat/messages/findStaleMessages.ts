import type { Ids } from "@/store/lists";

interface TimedMessage {
  readonly id: string;
  readonly timestamp: number | undefined;
}

interface StoredMessage extends TimedMessage {
  /** Whether this device sent the message. The feed may have missed the messages around it. */
  readonly isSentHere: boolean;
}

interface Page {
  readonly messages: readonly TimedMessage[];
  /** Whether the page contains the newest messages of the chat. */
  readonly isNewest: boolean;
  readonly hasOlder: boolean;
}

const getSortTime = ({ timestamp = Infinity }: TimedMessage) => timestamp;

/**
 * Returns the ids of stored messages to remove after a page of a chat was fetched. These are
 * messages that the page lacks because they were deleted. If there may be a gap between the page
 * and the older stored messages, all of these are removed as well. The next pages bring them back.
 */
export function findStaleMessages(known: readonly StoredMessage[], page: Page): Ids {
  const paged = new Set(page.messages.map(({ id }) => id));
  const inOrder = [...page.messages].sort((a, b) => getSortTime(a) - getSortTime(b));
  const [oldest] = inOrder;
  const newest = inOrder.at(-1);
  const sentHere = new Set(known.flatMap(({ id, isSentHere }) => (isSentHere ? [id] : [])));
  const oldestReceived = inOrder.find(({ id }) => !sentHere.has(id));
  const isConnectedToStored = page.hasOlder && known.some(({ id }) => id === oldestReceived?.id);
  const isBeforeEnd = (message: TimedMessage) =>
    page.isNewest || (!!newest && getSortTime(message) < getSortTime(newest));
  const isAfterStart = (message: TimedMessage) =>
    !!oldest && getSortTime(message) > getSortTime(oldest);
  return known
    .filter((message) => !paged.has(message.id) && isBeforeEnd(message))
    .filter((message) => !isConnectedToStored || isAfterStart(message))
    .map(({ id }) => id);
}
