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

/** Puts each entry of the update in the place of the one that is there. */
export const putEntries = <V>(
  table: Table<string, V>,
  update: Table<string, V> | null | undefined,
): Table<string, V> =>
  update
    ? table.withMutations((merged) =>
        update.forEach((value, key) => void putEntry(merged, key, value)),
      )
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
  update: Table<string, Partial<R>>,
  make: (fields: Partial<R>) => R,
): Table<string, R> =>
  table.withMutations((merged) =>
    update.forEach((fields, id) => void mergeRecord(merged, id, fields, make)),
  );

/** Gathers values under their keys, in the order in which they come. */
export function groupEntries<K, V>(entries: Iterable<readonly [K, V]>): Table<K, readonly V[]> {
  const groups = new Map<K, V[]>();
  for (const [key, value] of entries) {
    const group = groups.get(key);
    if (group) group.push(value);
    else groups.set(key, [value]);
  }
  return Table(groups);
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
