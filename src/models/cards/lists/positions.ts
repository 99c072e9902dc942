import { Map as Table } from "immutable";
import { filterEntries, mergeEntries, putEntries, type Entries } from "@/store/tables";

/** Positions of cards in lists, or of lists in spaces. Each item has only one position. */
export interface Positions {
  /** Id of the list or space that contains an item, by item id. */
  readonly parents: Table<string, string>;
  /** The number that defines an item's position, by parent id and item id. */
  readonly orders: OrdersByParentId;
}

type OrdersByParentId = Table<string, Table<string, number>>;

const noSiblings: Table<string, number> = Table();

function remove(orders: OrdersByParentId, id: string, parentId = ""): OrdersByParentId {
  const siblings = orders.get(parentId);
  return siblings?.has(id) ? orders.set(parentId, siblings.delete(id)) : orders;
}

/**
 * Moves an item to another parent, or changes its order value. Undefined arguments change nothing.
 * An item that was missing in a response stays hidden until a parent id is given.
 */
export function setPosition(
  { parents, orders }: Positions,
  id: string,
  parentId: string | undefined,
  order: number | undefined,
): Positions {
  const former = parents.get(id);
  const parent = parentId ?? former;
  if (!id || parent === undefined) return { parents, orders };
  const formerOrder = orders.get(former ?? "")?.get(id);
  if (parentId === undefined && formerOrder === undefined) return { parents, orders };
  const newOrder = order ?? formerOrder;
  const others = parent === former ? orders : remove(orders, id, former);
  return {
    parents: parents.set(id, parent),
    orders:
      newOrder === undefined
        ? others
        : others.update(parent, (siblings = Table()) => siblings.set(id, newOrder)),
  };
}

/**
 * Sets the order values of several items under one parent. If the source is the same parent, skips
 * items that have left it: another user may have moved or archived them.
 */
export function setPositions(
  places: Positions,
  sourceId: string | null | undefined,
  destinationId: string,
  orders: Table<string, number>,
): Positions {
  const siblings = places.orders.get(destinationId, noSiblings);
  const isWithin = sourceId === destinationId;
  return orders
    .filter((_order, id) => !isWithin || siblings.has(id))
    .reduce((result, order, id) => setPosition(result, id, destinationId, order), places);
}

interface FetchedPositions {
  readonly parents: Entries<string>;
  readonly orders: Entries<Entries<number>>;
}

/** Merges fetched positions into the stored ones. Items that were not fetched don't move. */
export function mergePositions(
  { parents, orders }: Positions,
  fetched: FetchedPositions,
): Positions {
  const others = parents.isEmpty()
    ? orders
    : orders.withMutations((kept) =>
        fetched.parents.forEach((parent, id) => {
          const former = parents.get(id);
          if (former !== parent) remove(kept, id, former);
        }),
      );
  return {
    parents: putEntries(parents, fetched.parents),
    orders: mergeEntries(others, fetched.orders, (siblings = noSiblings, given) =>
      putEntries(siblings, given),
    ),
  };
}

/** Removes items from the given parents if a complete response no longer contains them. */
export const removeMissingItems = (
  orders: OrdersByParentId,
  parentIds: Iterable<string>,
  found: IdCollection,
): OrdersByParentId =>
  orders.withMutations((kept) => {
    for (const id of parentIds) {
      const siblings = kept.get(id);
      if (siblings)
        kept.set(
          id,
          filterEntries(siblings, (_order, sibling) => found.has(sibling)),
        );
    }
  });

interface IdCollection {
  has(id: string): boolean;
}

export const hasPosition = ({ parents, orders }: Positions, id: string): boolean =>
  orders.get(parents.get(id) ?? "")?.has(id) ?? false;
