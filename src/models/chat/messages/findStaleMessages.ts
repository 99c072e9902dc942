import type { Ids } from "@/store/lists";

interface TimedMessage {
  readonly id: string;
  readonly timestamp: number | undefined;
}

interface KnownMessage extends TimedMessage {
  /** So it is known even where the phone has not heard of the others around it. */
  readonly isSentHere: boolean;
}

interface Page {
  readonly messages: readonly TimedMessage[];
  /** Nothing lies between it and the present. */
  readonly isNewest: boolean;
  readonly hasOlder: boolean;
}

const timeOf = ({ timestamp = Infinity }: TimedMessage) => timestamp;

/**
 * What a phone knows of a chat and a fetched page shows to be gone. As far back as the page reaches,
 * no other messages are left. If the phone had not heard of the page's oldest one, others may lie
 * before that: all older ones go as well, and further pages bring them back without a gap.
 */
export function findStaleMessages(known: readonly KnownMessage[], page: Page): Ids {
  const paged = new Set(page.messages.map(({ id }) => id));
  const inOrder = [...page.messages].sort((a, b) => timeOf(a) - timeOf(b));
  const [oldest] = inOrder;
  const newest = inOrder.at(-1);
  const sentHere = new Set(known.flatMap(({ id, isSentHere }) => (isSentHere ? [id] : [])));
  const oldestHeard = inOrder.find(({ id }) => !sentHere.has(id));
  const isContinued = page.hasOlder && known.some(({ id }) => id === oldestHeard?.id);
  const isBeforeEnd = (message: TimedMessage) =>
    page.isNewest || (!!newest && timeOf(message) < timeOf(newest));
  const isAfterStart = (message: TimedMessage) => !!oldest && timeOf(message) > timeOf(oldest);
  return known
    .filter((message) => !paged.has(message.id) && isBeforeEnd(message))
    .filter((message) => !isContinued || isAfterStart(message))
    .map(({ id }) => id);
}
