import type { ChatItem } from "@/models/chat/messages/chatItems";

type Items = readonly ChatItem[];

/** Range of items that a chat shows. It grows when the user scrolls. */
export interface ChatWindow {
  /** All items of the chat that are in the store. */
  readonly list: Items;
  /** Indexes of the first and the last item of the range. Without items, `last` is -1. */
  readonly first: number;
  readonly last: number;
}

/**
 * Scroll position: an item, and how many points of it are hidden above the top edge of the list. If
 * the item starts below that edge, `offset` is negative.
 */
export interface ScrollPosition {
  readonly id: string;
  readonly offset: number;
}

/**
 * Position that the list keeps until the user scrolls: a message at its top edge, or its bottom.
 */
export type HeldPosition = ScrollPosition | "bottom";

// Estimated height of an item, to choose the first items before any row has been measured.
export const ESTIMATED_ITEM_HEIGHT = 50;
const EXTRA_HEIGHT = 10;

export const getPageSize = (listHeight: number) => listHeight / ESTIMATED_ITEM_HEIGHT + 1;

/** Returns how many of the available items fill a height. The last one may be partly outside. */
const countItemsInHeight = (height: number, available: number) =>
  height < 0 ? 0 : Math.min(Math.floor(height / ESTIMATED_ITEM_HEIGHT) + 1, available);

/** Returns the range of items to show when the chat opens at the given position. */
export function createWindowAt(
  list: Items,
  { id, offset }: ScrollPosition,
  listHeight: number,
): ChatWindow {
  const place = list.findIndex((item) => item.id === id);
  if (place < 0) return { list, first: 0, last: -1 };
  const heightAbove = EXTRA_HEIGHT - offset;
  const heightBelow = listHeight + offset + EXTRA_HEIGHT;
  const above = countItemsInHeight(heightAbove, place);
  const below = countItemsInHeight(heightBelow, list.length - place);
  const first = place - above;
  const last = place + below - 1;
  // Near an end of the chat, one side has too few items. Add items on the other side instead.
  const missingAbove = heightAbove - above * ESTIMATED_ITEM_HEIGHT;
  const missingBelow = heightBelow - below * ESTIMATED_ITEM_HEIGHT;
  return {
    list,
    first: missingBelow > 0 ? first - countItemsInHeight(missingBelow, first) : first,
    last: missingAbove > 0 ? last + countItemsInHeight(missingAbove, list.length - 1 - last) : last,
  };
}

export const includesOldest = ({ first }: ChatWindow) => first <= 0;
export const includesNewest = ({ list, last }: ChatWindow) => last >= list.length - 1;

export const addOlderItems = (window: ChatWindow, pageSize: number): ChatWindow => ({
  ...window,
  first: Math.trunc(Math.max(window.first - pageSize, 0)),
});

export const addNewerItems = (window: ChatWindow, pageSize: number): ChatWindow => ({
  ...window,
  last: Math.min(Math.trunc(window.last + pageSize), window.list.length - 1),
});

/**
 * Returns the range after items were added or deleted. The range grows or shrinks by their number,
 * so that it still contains its old items. Returns undefined if all its items were deleted.
 */
export function updateWindowItems(window: ChatWindow, list: Items): ChatWindow | undefined {
  const { first, last } = window;
  const ids = new Set(list.map(({ id }) => id));
  if (!window.list.slice(first, last + 1).some(({ id }) => ids.has(id))) return undefined;
  const growth = list.length - window.list.length;
  return { list, first, last: Math.min(last + growth, list.length - 1) };
}
