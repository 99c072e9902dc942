import { Map as Table } from "immutable";
import { updateEntry, type Entries } from "./tables";
import { valueEquals } from "./valueEquals";

// Lists of ids are readonly arrays. What changes nothing gives back the very list that it was given.

export type Ids = readonly string[];

/** Each value of both lists once, in the order in which they first appear. */
export function mergeLists<V>(a: readonly V[] | undefined, b: readonly V[] | undefined) {
  const merged = [...new Set([...(a ?? []), ...(b ?? [])])];
  return a && valueEquals(a, merged) ? a : merged;
}

/** Adds to the list of each key what the update lists under it. */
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

/** The list without the id; null for a missing list. */
export const filterList = <V>(list: readonly V[] | null | undefined, id: V) =>
  filterLists(list, [id]);

export function filterLists<V>(
  list: readonly V[] | null | undefined,
  ids: readonly V[] = [],
): readonly V[] | null {
  if (!list) return null;
  return list.some((one) => ids.includes(one)) ? list.filter((one) => !ids.includes(one)) : list;
}

/** For `updateEntry`: takes the id out of the key's list. */
export const removeIdFromList =
  (id: string) =>
  (list: Ids = []): Ids =>
    filterList(list, id) ?? [];

/** For `updateEntry`: adds the id to the key's list. */
export const updateListWithNewItem =
  (id: string) =>
  (list: Ids = []): Ids =>
    id ? pushUniqToList(list, id) : list;

/** The table of the records made of the items, under the id of each. */
export const getMapOfRecords = <Item extends { readonly id: string }, R>(
  items: readonly Item[],
  make: (item: Item) => R,
): Table<string, R> => Table(items.map((item) => [item.id, make(item)]));
