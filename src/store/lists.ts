import { Map as Table } from "immutable";
import { updateEntry, type Entries } from "./tables";
import { valueEquals } from "./valueEquals";

// Lists of ids are readonly arrays. The functions below return the same array if nothing changes.

export type Ids = readonly string[];

/** Returns the values of both lists without duplicates, in order of first appearance. */
export function mergeLists<V>(a: readonly V[] | undefined, b: readonly V[] | undefined) {
  const merged = [...new Set([...(a ?? []), ...(b ?? [])])];
  return a && valueEquals(a, merged) ? a : merged;
}

/** Merges each list of the update into the table's list with the same key. */
export function mergeObjectLists<V>(
  table: Table<string, readonly V[]>,
  update: Entries<readonly V[]>,
): Table<string, readonly V[]> {
  return table.withMutations((merged) =>
    update.forEach(
      (list, key) => void updateEntry(merged, key, (known) => mergeLists(known, list)),
    ),
  );
}

export const pushUniqToList = <V>(list: readonly V[] | undefined, id: V): readonly V[] =>
  list?.includes(id) ? list : [...(list ?? []), id];

/** Returns the list without the id, or null if there is no list. */
export const filterList = <V>(list: readonly V[] | null | undefined, id: V) =>
  filterLists(list, [id]);

export function filterLists<V>(
  list: readonly V[] | null | undefined,
  ids: readonly V[] = [],
): readonly V[] | null {
  if (!list) return null;
  return list.some((one) => ids.includes(one)) ? list.filter((one) => !ids.includes(one)) : list;
}

/** Returns a function that removes the id from a list, for use with `updateEntry`. */
export const removeIdFromList =
  (id: string) =>
  (list: Ids = []): Ids =>
    filterList(list, id) ?? [];

/** Returns a function that adds the id to a list, for use with `updateEntry`. */
export const updateListWithNewItem =
  (id: string) =>
  (list: Ids = []): Ids =>
    id ? pushUniqToList(list, id) : list;

/** Creates a record from each item, and returns the records by id. */
export const getMapOfRecords = <Item extends { readonly id: string }, R>(
  items: readonly Item[],
  make: (item: Item) => R,
): Table<string, R> => Table(items.map((item) => [item.id, make(item)]));
