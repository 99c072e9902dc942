import { Map as Table } from "immutable";
import { change } from "./change";
import { valueEquals } from "./valueEquals";

// Changes of tables as the service tells them. What changes nothing gives back the very table, and an
// entry that stays equal is the very one it was. Nothing is stored under an empty id, as a broken
// message may have it: selectors look there for whatever is not chosen yet.

/** The value that is given, or the one that is there if it holds the same. */
export const keepEqual = <T>(stored: T, given: T): T =>
  valueEquals(stored, given) ? stored : given;

/** Puts a value under the key; without a value the table stays as it is. */
export const putEntry = <V>(
  table: Table<string, V>,
  key: string,
  value: V | undefined,
): Table<string, V> =>
  !key || value === undefined || valueEquals(table.get(key), value) ? table : table.set(key, value);

/** Changes what is under the key; `edit` gets nothing where there is nothing yet. */
export const updateEntry = <V>(
  table: Table<string, V>,
  key: string,
  edit: (value: V | undefined) => V,
): Table<string, V> => (key ? table.update(key, edit) : table);

/** What a table takes over: another one or, where it is long, a native Map, which is made faster. */
export interface Entries<V> {
  forEach(tell: (value: V, key: string) => void): unknown;
}

/** Merges each entry of the update with the one that is there. */
export function mergeEntries<V, Given>(
  table: Table<string, V>,
  update: Entries<Given>,
  merge: (stored: V | undefined, given: Given) => V | undefined,
): Table<string, V> {
  // Thousands of cards take a phone long, most of all to look their ids up: an empty table has none.
  const isEmpty = table.isEmpty();
  return table.withMutations((merged) =>
    update.forEach((given, key) => {
      const stored = isEmpty ? undefined : table.get(key);
      const value = merge(stored, given);
      if (key && value !== undefined && value !== stored) merged.set(key, value);
    }),
  );
}

/** Puts each entry of the update in the place of the one that is there. */
export const putEntries = <V>(
  table: Table<string, V>,
  update: Entries<V> | null | undefined,
): Table<string, V> =>
  update
    ? mergeEntries(table, update, (stored, given) => (valueEquals(stored, given) ? stored : given))
    : table;

/** The same for lists and tables, of which an empty one is stored only to clear what was known. */
export const putFilledEntries = <V extends { readonly length: number } | { readonly size: number }>(
  table: Table<string, V>,
  update: Entries<V> | null | undefined,
): Table<string, V> =>
  update
    ? mergeEntries(table, update, (stored, given) => {
        const isEmpty = ("size" in given ? given.size : given.length) === 0;
        return (isEmpty && !stored) || valueEquals(stored, given) ? stored : given;
      })
    : table;

/** Changes the record where there is one. */
export function changeRecord<R extends object>(
  table: Table<string, R>,
  id: string,
  changes: Partial<R>,
): Table<string, R> {
  const stored = table.get(id);
  return stored ? table.set(id, change(stored, changes)) : table;
}

/** Takes over what is told of a record; `make` fills in the rest where none is stored. */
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

/** Gathers values under their keys, in the order in which they come. */
export const groupEntries = <K, V>(entries: Iterable<readonly [K, V]>): Table<K, readonly V[]> =>
  Table(groupValues(entries));

/** The same for the way into the store, as a native Map. */
export function groupValues<K, V>(entries: Iterable<readonly [K, V]>): Map<K, readonly V[]> {
  const groups = new Map<K, V[]>();
  for (const [key, value] of entries) {
    const group = groups.get(key);
    if (group) group.push(value);
    else groups.set(key, [value]);
  }
  return groups;
}

/** The table without the entries that fail the test; the very same one where none does. */
export const keepEntries = <V>(
  table: Table<string, V>,
  test: (value: V, key: string) => boolean,
): Table<string, V> =>
  table.withMutations((kept) =>
    table.forEach((value, key) => {
      if (!test(value, key)) kept.delete(key);
    }),
  );
