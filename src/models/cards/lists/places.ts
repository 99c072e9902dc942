import { Map as Table } from "immutable";
import { keepEntries, mergeEntries, putEntries, type Entries } from "@/store/tables";

/**
 * The places of things that people arrange: the cards of lists, or the lists of spaces. Whatever has an
 * order value has it under its one parent, so that nothing shows in two places.
 */
export interface Places {
  /** The parent of each thing. */
  readonly parents: Table<string, string>;
  /** By parent, the order value of each thing. */
  readonly orders: Orders;
}

type Orders = Table<string, Table<string, number>>;

const noSiblings: Table<string, number> = Table();

function remove(orders: Orders, id: string, parentId = ""): Orders {
  const siblings = orders.get(parentId);
  return siblings?.has(id) ? orders.set(parentId, siblings.delete(id)) : orders;
}

/**
 * Puts a thing under another parent, or in another order where it is. What is left out has not changed,
 * and an order alone brings nothing back that an answer no longer had.
 */
export function place(
  { parents, orders }: Places,
  id: string,
  parentId: string | undefined,
  order: number | undefined,
): Places {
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
 * Puts things in a new order under a parent. Of those that were there before, the service hears only the
 * order: what others have moved out or archived meanwhile stays away.
 */
export function placeAll(
  places: Places,
  sourceId: string | null | undefined,
  destinationId: string,
  orders: Table<string, number>,
): Places {
  const siblings = places.orders.get(destinationId, noSiblings);
  const isWithin = sourceId === destinationId;
  return orders
    .filter((_order, id) => !isWithin || siblings.has(id))
    .reduce((result, order, id) => place(result, id, destinationId, order), places);
}

interface FetchedPlaces {
  readonly parents: Entries<string>;
  readonly orders: Entries<Entries<number>>;
}

/** Takes over fetched places. What the fetch does not name stays where it is. */
export function mergePlaces({ parents, orders }: Places, fetched: FetchedPlaces): Places {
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

/** Takes out of some parents what an answer lacks that names all that is in them. */
export const dropMissing = (orders: Orders, parentIds: Iterable<string>, found: Known): Orders =>
  orders.withMutations((kept) => {
    for (const id of parentIds) {
      const siblings = kept.get(id);
      if (siblings)
        kept.set(
          id,
          keepEntries(siblings, (_order, sibling) => found.has(sibling)),
        );
    }
  });

interface Known {
  has(id: string): boolean;
}

export const isPlaced = ({ parents, orders }: Places, id: string): boolean =>
  orders.get(parents.get(id) ?? "")?.has(id) ?? false;
