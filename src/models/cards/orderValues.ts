import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { compareTexts } from "@/store/texts";

// What people arrange by hand carries an order value, and shows by ascending value: the cards of a
// list, the lists of a space, the items of a checklist.

/** How far neighbours lie apart, so that others fit between them. */
export const ORDER_INTERVAL = 65536;

/** By member; one that has no value yet has no place either. */
type Orders = Table<string, number | null>;

/** Two members can have the same value: then the id decides, and all phones show the same. */
const sortByOrder = (orders: Orders) =>
  [...orders.entries()]
    .filter((entry): entry is [string, number] => entry[1] !== null)
    .sort(([idA, a], [idB, b]) => a - b || compareTexts(idA, idB));

export const idsInOrder = (orders: Orders): Ids => sortByOrder(orders).map(([id]) => id);

/**
 * Gives a new or moved member the order value for its place among the others. Where there is no room
 * left before the next one, that and all behind it move up, and are part of the result.
 */
export function computeOrder(
  itemId: string,
  targetIndex: number,
  ordersById: Orders,
): Table<string, number> {
  const siblings = sortByOrder(ordersById.delete(itemId));
  const next = siblings[Math.max(0, targetIndex)]?.[1];
  if (next === undefined) {
    const last = siblings.at(-1)?.[1] ?? 0;
    return Table([[itemId, last + ORDER_INTERVAL]]);
  }
  const previous = siblings[targetIndex - 1]?.[1] ?? 0;
  const order = Math.round((previous + next) / 2);
  const pushed = order === next ? siblings.filter(([, other]) => other >= order) : [];
  return Table([
    [itemId, order] as const,
    ...pushed.map(([id, other]) => [id, other + ORDER_INTERVAL] as const),
  ]);
}

export const attachOrdersToUnorderedItems = (ids: Ids): Table<string, number> =>
  Table(ids.map((id, place) => [id, ORDER_INTERVAL * (place + 1)]));

/**
 * Where a card belongs among all cards of a list that was dropped at a place among the shown ones: right
 * below the card above it, whatever is hidden there.
 */
export function unfilteredDropIndex(
  itemId: string,
  dropIndex: number,
  fullIds: Ids,
  shownIds: Ids,
): number {
  if (fullIds.length === shownIds.length) return dropIndex;
  const all = fullIds.filter((id) => id !== itemId);
  const shown = shownIds.filter((id) => id !== itemId);
  const [first] = shown;
  if (first === undefined) return 0;
  const above = shown[Math.min(dropIndex, shown.length) - 1];
  return above === undefined ? all.indexOf(first) : all.indexOf(above) + 1;
}
