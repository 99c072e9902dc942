import type { Map as Table } from "immutable";
import { ChatItemType, type ChatItem } from "@/models/chat/messages/chatItems";
import { ESTIMATED_ITEM_HEIGHT, type ScrollPosition } from "./chatWindow";

// All positions are distances from the bottom of the list: the total height of the rows below.

interface PlacedRow {
  readonly item: ChatItem;
  readonly bottom: number;
  readonly top: number;
  /** If false, the height of the row is only an estimate. */
  readonly isMeasured: boolean;
}

type PlacedRows = readonly PlacedRow[];

/** Visible part of the list. */
interface VisibleArea {
  readonly bottom: number;
  readonly top: number;
}

export function getRowPositions(
  items: readonly ChatItem[],
  rowHeights: Table<string, number>,
): PlacedRows {
  const rows: PlacedRow[] = [];
  let bottom = 0;
  for (const item of [...items].reverse()) {
    const height = rowHeights.get(item.id);
    const top = bottom + (height ?? ESTIMATED_ITEM_HEIGHT);
    rows.push({ item, bottom, top, isMeasured: height !== undefined });
    bottom = top;
  }
  return rows.reverse();
}

const findRow = (rows: PlacedRows, id: string) => rows.find(({ item }) => item.id === id);

/** Returns the message at the top edge, and how much of it is hidden. */
export function getScrollPosition(
  rows: PlacedRows,
  sight: VisibleArea,
): ScrollPosition | undefined {
  const row = rows.find(
    ({ item, bottom }) => item.type === ChatItemType.MESSAGE && bottom < sight.top,
  );
  return row && { id: row.item.id, offset: row.top - sight.top };
}

/** Returns the scroll offset for a position, or undefined until the rows below it are measured. */
export function getOffsetForPosition(
  rows: PlacedRows,
  { id, offset }: ScrollPosition,
  height: number,
): number | undefined {
  const place = rows.findIndex(({ item }) => item.id === id);
  const row = rows[place];
  if (!row) return 0; // the message was just deleted
  const isKnown = rows.slice(place).every(({ isMeasured }) => isMeasured);
  return isKnown ? Math.max(row.top - offset - height, 0) : undefined;
}

/** Scroll offset, and the lowest visible row. The device keeps this row in place. */
export interface ScrollAnchor {
  readonly offset: number;
  /** Undefined if the list stays at its bottom. */
  readonly row?: PlacedRow | undefined;
}

export const createScrollAnchor = (rows: PlacedRows, offset: number): ScrollAnchor => ({
  offset,
  row: [...rows].reverse().find(({ top }) => top > offset),
});

/**
 * Returns the scroll offset at which the lowest visible row stays in place. Offsets are distances
 * from the bottom, so they change when rows below change.
 */
export function getAnchoredOffset(rows: PlacedRows, { offset, row }: ScrollAnchor): number {
  const now = row && findRow(rows, row.item.id);
  return now ? offset + now.bottom - row.bottom : offset;
}

/** Rows up to this many screens away are rendered, so that a fast scroll shows no gaps. */
export const RENDER_DISTANCE_SCREENS = 2;

/** Rows more than this many screens away share one empty space. No single scroll reaches them. */
const MERGE_DISTANCE_SCREENS = 8;

interface ShownRow {
  readonly item: ChatItem;
  /** Height of the empty space that replaces the row, or undefined if the row is rendered. */
  readonly emptyHeight: number | undefined;
}

interface ShownRows {
  readonly heightAbove: number;
  readonly rows: readonly ShownRow[];
  readonly heightBelow: number;
}

/** Replaces rows far from the screen by empty space, because a chat may have thousands of rows. */
export function replaceFarRows(placedRows: PlacedRows, sight: VisibleArea): ShownRows {
  const screen = sight.top - sight.bottom;
  const rows: ShownRow[] = [];
  let heightAbove = 0;
  let heightBelow = 0;
  for (const { item, top, bottom, isMeasured } of placedRows) {
    const distance = Math.max(bottom - sight.top, sight.bottom - top);
    const height = top - bottom;
    // Render rows without a known height, wherever they are, because only rendering measures them.
    if (!isMeasured || distance <= RENDER_DISTANCE_SCREENS * screen) {
      rows.push({ item, emptyHeight: undefined });
    } else if (distance <= MERGE_DISTANCE_SCREENS * screen)
      rows.push({ item, emptyHeight: height });
    else if (bottom > sight.top) heightAbove += height;
    else heightBelow += height;
  }
  return { heightAbove, rows, heightBelow };
}
