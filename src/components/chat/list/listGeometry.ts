import type { Map as Table } from "immutable";
import { ChatItemType, type ChatItem } from "@/models/chat/messages/chatItems";
import { ITEM_HEIGHT, type ChatPlace } from "./chatWindow";

// Where each row lies follows from how high the rows below it are, also once they are not drawn any
// more. All distances are counted from the bottom of the list.

interface PlacedRow {
  readonly item: ChatItem;
  readonly bottom: number;
  readonly top: number;
  /** Otherwise its height is a guess. */
  readonly isMeasured: boolean;
}

type PlacedRows = readonly PlacedRow[];

/** The part of the list that is on the screen. */
interface Sight {
  readonly bottom: number;
  readonly top: number;
}

export function placeRows(
  items: readonly ChatItem[],
  rowHeights: Table<string, number>,
): PlacedRows {
  const rows: PlacedRow[] = [];
  let bottom = 0;
  for (const item of [...items].reverse()) {
    const height = rowHeights.get(item.id);
    const top = bottom + (height ?? ITEM_HEIGHT);
    rows.push({ item, bottom, top, isMeasured: height !== undefined });
    bottom = top;
  }
  return rows.reverse();
}

const findRow = (rows: PlacedRows, id: string) => rows.find(({ item }) => item.id === id);

/** The message at the upper edge of the screen. */
export function findTopPlace(rows: PlacedRows, sight: Sight): ChatPlace | undefined {
  const row = rows.find(
    ({ item, bottom }) => item.type === ChatItemType.MESSAGE && bottom < sight.top,
  );
  return row && { id: row.item.id, offset: row.top - sight.top };
}

/** How far up the list stands when a message is at its place; undefined until that can be told. */
export function findOffset(
  rows: PlacedRows,
  { id, offset }: ChatPlace,
  height: number,
): number | undefined {
  const place = rows.findIndex(({ item }) => item.id === id);
  const row = rows[place];
  if (!row) return 0; // just deleted
  const isKnown = rows.slice(place).every(({ isMeasured }) => isMeasured);
  return isKnown ? Math.max(row.top - offset - height, 0) : undefined;
}

/** How far up the list stood, and on which row: the phone keeps that where it is. */
export interface Footing {
  readonly offset: number;
  /** Without a row the list keeps to its bottom. */
  readonly row?: PlacedRow | undefined;
}

export const findFooting = (rows: PlacedRows, offset: number): Footing => ({
  offset,
  row: [...rows].reverse().find(({ top }) => top > offset),
});

/** How far up it stands by now, after rows have come or gone below. */
export function getOffset(rows: PlacedRows, { offset, row }: Footing): number {
  const now = row && findRow(rows, row.item.id);
  return now ? offset + now.bottom - row.bottom : offset;
}

/** How many screens of rows are drawn on either side: a fling must not come to their end. */
export const DRAWN_SCREENS = 2;

/** Further away than this, one empty space stands for all rows. No fling gets there unnoticed. */
const KEPT_SCREENS = 8;

interface ShownRow {
  readonly item: ChatItem;
  /** That of the space in place of a row that is too far away to be drawn. */
  readonly emptyHeight: number | undefined;
}

interface ShownRows {
  readonly heightAbove: number;
  readonly rows: readonly ShownRow[];
  readonly heightBelow: number;
}

/** Leaves out what is far away: a chat may have thousands of rows. */
export function leaveOutFarRows(placedRows: PlacedRows, sight: Sight): ShownRows {
  const screen = sight.top - sight.bottom;
  const rows: ShownRow[] = [];
  let heightAbove = 0;
  let heightBelow = 0;
  for (const { item, top, bottom, isMeasured } of placedRows) {
    const distance = Math.max(bottom - sight.top, sight.bottom - top);
    const height = top - bottom;
    // To be measured a row has to be drawn, wherever it is.
    if (!isMeasured || distance <= DRAWN_SCREENS * screen) {
      rows.push({ item, emptyHeight: undefined });
    } else if (distance <= KEPT_SCREENS * screen) rows.push({ item, emptyHeight: height });
    else if (bottom > sight.top) heightAbove += height;
    else heightBelow += height;
  }
  return { heightAbove, rows, heightBelow };
}
