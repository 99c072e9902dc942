import { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { compareTexts } from "@/store/texts";

// Users can sort some items by hand: the cards of a list, the lists of a space, and the items of a
// checklist. Each item has a number, its order value, and the lowest number is shown first.

/** Default distance between order values. It leaves room to insert items between neighbours. */
export const ORDER_INTERVAL = 65536;

/** The number that defines an item's position, by item id. Null if the item has no position yet. */
type OrderValues = Table<string, number | null>;

/** Sorts items by order value. Equal values are sorted by id, so that all devices agree. */
const sortOrderEntries = (orders: OrderValues) =>
  [...orders.entries()]
    .filter((entry): entry is [string, number] => entry[1] !== null)
    .sort(([idA, a], [idB, b]) => a - b || compareTexts(idA, idB));

export const sortIdsByOrder = (orders: OrderValues): Ids =>
  sortOrderEntries(orders).map(([id]) => id);

/**
 * Returns the order value for an item at a new position. If there is no free value before the next
 * item, that item and all later ones get higher values, which are part of the result.
 */
export function computeOrder(
  itemId: string,
  targetIndex: number,
  ordersById: OrderValues,
): Table<string, number> {
  const siblings = sortOrderEntries(ordersById.delete(itemId));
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
 * Converts a drop position among the visible cards to a position among all cards of the list. The
 * card is inserted directly below the visible card above it, before any hidden cards.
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
