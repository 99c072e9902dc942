import type { Map as Table } from "immutable";
import type { Ids } from "@/store/lists";
import { filterEntries } from "@/store/tables";

/** Returns the values with these ids, in the order of the ids. */
export const idsToValues = <V>(ids: Ids, map: Table<string, V>): readonly V[] =>
  ids.flatMap((id) => map.get(id) ?? []);

export function filterImmutableObjectByKeys<V>(map: Table<string, V>, keys: Ids): Table<string, V> {
  const wanted = new Set(keys);
  return filterEntries(map, (_value, key) => wanted.has(key));
}

export function filterImmutableObjectByValues<V>(
  map: Table<string, V>,
  values: readonly V[],
): Table<string, V> {
  const wanted = new Set(values);
  return filterEntries(map, (value) => wanted.has(value));
}
