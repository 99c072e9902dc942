import type { ChatItem } from "@/models/chat/messages/chatItems";

type Items = readonly ChatItem[];

/** The part of a chat that its list shows. It begins about as high as the screen, and grows. */
export interface ChatWindow {
  /** All of the chat that the phone knows. */
  readonly list: Items;
  /** Places in the list. The last one belongs to the window; without items it is -1. */
  readonly first: number;
  readonly last: number;
}

/** An item, and how much of it lies above the upper edge of the list: less than 0 if it is below it. */
export interface ChatPlace {
  readonly id: string;
  readonly offset: number;
}

/** What a list keeps to until the person scrolls: a message at its upper edge, or its bottom. */
export type Hold = ChatPlace | "bottom";

// Whatever the height at which a row is drawn: so the window is known before anything is measured.
export const ITEM_HEIGHT = 50;
const SPARE_HEIGHT = 10;

export const getPageSize = (listHeight: number) => listHeight / ITEM_HEIGHT + 1;

/** How many items, of those that there are, it takes to fill a height. The last one may stand out. */
const countItems = (height: number, available: number) =>
  height < 0 ? 0 : Math.min(Math.floor(height / ITEM_HEIGHT) + 1, available);

/** Opens a chat with an item at the upper edge of the list, or as near to it as the chat allows. */
export function openWindow(list: Items, { id, offset }: ChatPlace, listHeight: number): ChatWindow {
  const place = list.findIndex((item) => item.id === id);
  if (place < 0) return { list, first: 0, last: -1 };
  const heightAbove = SPARE_HEIGHT - offset;
  const heightBelow = listHeight + offset + SPARE_HEIGHT;
  const above = countItems(heightAbove, place);
  const below = countItems(heightBelow, list.length - place);
  const first = place - above;
  const last = place + below - 1;
  // What one side lacks, the other side makes up for.
  const missingAbove = heightAbove - above * ITEM_HEIGHT;
  const missingBelow = heightBelow - below * ITEM_HEIGHT;
  return {
    list,
    first: missingBelow > 0 ? first - countItems(missingBelow, first) : first,
    last: missingAbove > 0 ? last + countItems(missingAbove, list.length - 1 - last) : last,
  };
}

export const showsOldest = ({ first }: ChatWindow) => first <= 0;
export const showsNewest = ({ list, last }: ChatWindow) => last >= list.length - 1;

export const showOlder = (window: ChatWindow, pageSize: number): ChatWindow => ({
  ...window,
  first: Math.trunc(Math.max(window.first - pageSize, 0)),
});

export const showNewer = (window: ChatWindow, pageSize: number): ChatWindow => ({
  ...window,
  last: Math.min(Math.trunc(window.last + pageSize), window.list.length - 1),
});

/**
 * The same part of a chat that has changed. What is new joins at an end that the window has reached.
 * Undefined if nothing is left of what it showed.
 */
export function followList(window: ChatWindow, list: Items): ChatWindow | undefined {
  const { first, last } = window;
  const ids = new Set(list.map(({ id }) => id));
  if (!window.list.slice(first, last + 1).some(({ id }) => ids.has(id))) return undefined;
  const growth = list.length - window.list.length;
  return { list, first, last: Math.min(last + growth, list.length - 1) };
}
