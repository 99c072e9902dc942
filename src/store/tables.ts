import { Map as Table } from "immutable";
import { change } from "./change";
import { valueEquals } from "./valueEquals";

// These functions apply data from the service to tables. If nothing changes, they return the same
// table, and equal entries stay the same objects. They ignore entries with an empty id, because
// selectors look for the empty id when nothing is selected, and must find nothing.

/** Returns the stored object if the given one has equal contents, so that views don't re-render. */
export const keepStoredIfEqual = <T>(stored: T, given: T): T =>
  valueEquals(stored, given) ? stored : given;

/** Sets the value of a key. If the value is undefined, the table stays unchanged. */
export const putEntry = <V>(
  table: Table<string, V>,
  key: string,
  value: V | undefined,
): Table<string, V> =>
  !key || value === undefined || valueEquals(table.get(key), value) ? table : table.set(key, value);

/** Changes the value of a key. `edit` receives undefined if there is no value. */
export const updateEntry = <V>(
  table: Table<string, V>,
  key: string,
  edit: (value: V | undefined) => V,
): Table<string, V> => (key ? table.update(key, edit) : table);

/** Entries to add: another table or, because it is faster to create, a native Map. */
export interface Entries<V> {
  forEach(callback: (value: V, key: string) => void): unknown;
}

/** Merges each entry of the update with the stored one. `merge` returns the value to store. */
export function mergeEntries<V, Given>(
  table: Table<string, V>,
  update: Entries<Given>,
  merge: (stored: V | undefined, given: Given) => V | undefined,
): Table<string, V> {
  // Looking up thousands of card ids is slow on phones, so skip it for an empty table.
  const isEmpty = table.isEmpty();
  return table.withMutations((merged) =>
    update.forEach((given, key) => {
      const stored = isEmpty ? undefined : table.get(key);
      const value = merge(stored, given);
      if (key && value !== undefined && value !== stored) merged.set(key, value);
    }),
  );
}

/** Adds the entries of the update, and replaces stored ones with the same key. */
export const putEntries = <V>(
  table: Table<string, V>,
  update: Entries<V> | null | undefined,
): Table<string, V> =>
  update
    ? mergeEntries(table, update, (stored, given) => (valueEquals(stored, given) ? stored : given))
    : table;

/** Like `putEntries`, but ignores an empty list or table if the key has no value yet. */
export const putEntriesExceptNewEmpty = <
  V extends { readonly length: number } | { readonly size: number },
>(
  table: Table<string, V>,
  update: Entries<V> | null | undefined,
): Table<string, V> =>
  update
    ? mergeEntries(table, update, (stored, given) => {
        const isEmpty = ("size" in given ? given.size : given.length) === 0;
        return (isEmpty && !stored) || valueEquals(stored, given) ? stored : given;
      })
    : table;

/** Changes fields of a record. Returns the same table if the record does not exist. */
export function changeRecord<R extends object>(
  table: Table<string, R>,
  id: string,
  changes: Partial<R>,
): Table<string, R> {
  const stored = table.get(id);
  return stored ? table.set(id, change(stored, changes)) : table;
}

/** Updates the fields of a stored record. If there is none, `make` creates it. */
export function mergeRecord<R extends object>(
  table: Table<string, R>,
  id: string,
  fields: Partial<R>,
  make: (fields: Partial<R>) => R,
): Table<string, R> {
  if (!id) return table;
  const stored = table.get(id);
  return table.set(id, stored ? change(stored, fields) : make(fields));
}

export const mergeRecords = <R extends object>(
  table: Table<string, R>,
  update: Entries<Partial<R>>,
  make: (fields: Partial<R>) => R,
): Table<string, R> =>
  mergeEntries(table, update, (stored, fields) => (stored ? change(stored, fields) : make(fields)));

/** Groups values by key, in their original order. */
export const groupIntoTable = <K, V>(entries: Iterable<readonly [K, V]>): Table<K, readonly V[]> =>
  Table(groupIntoMap(entries));

/** Like `groupIntoTable`, but returns a native Map, which is faster to create. */
export function groupIntoMap<K, V>(entries: Iterable<readonly [K, V]>): Map<K, readonly V[]> {
  const groups = new Map<K, V[]>();
  for (const [key, value] of entries) {
    const group = groups.get(key);
    if (group) group.push(value);
    else groups.set(key, [value]);
  }
  return groups;
}

/** Returns a table with the entries that pass the test, or the same table if all of them pass. */
export const filterEntries = <V>(
  table: Table<string, V>,
  test: (value: V, key: string) => boolean,
): Table<string, V> =>
  table.withMutations((kept) =>
    table.forEach((value, key) => {
      if (!test(value, key)) kept.delete(key);
    }),
  );
