import { Map as Table } from "immutable";
import { mergeObjectLists } from "./lists";
import { keepStoredIfEqual } from "./tables";

/** Chooses between the current value of a field and the new one from an update. */
type Merger = (current: unknown, next: unknown, field: string) => unknown;

/**
 * Merges an update into a table or record recursively. Missing and undefined values leave the
 * current value unchanged, null replaces it. If nothing changes, the same object is returned.
 */
export function mergeDeepSkipUndefined<T>(
  current: T,
  update: unknown,
  merger: Merger = keepStoredIfEqual,
): T {
  if (Table.isMap(current) && Table.isMap(update)) {
    const table: Table<string, unknown> = current as never;
    return table.withMutations((merged) =>
      (update as Table<string, unknown>).forEach((next, key) => {
        if (next !== undefined) merged.set(key, mergeValue(merged.get(key), next, key, merger));
      }),
    ) as T;
  }
  if (!isRecord(current) || !isRecord(update)) return update as T;
  const changes = Object.entries(update)
    .filter(([, next]) => next !== undefined)
    .map(([field, next]) => [field, mergeValue(current[field], next, field, merger)] as const)
    .filter(([field, next]) => next !== current[field]);
  return changes.length === 0 ? current : { ...current, ...Object.fromEntries(changes) };
}

const mergeValue = (current: unknown, next: unknown, field: string, merger: Merger) =>
  (isRecord(current) && isRecord(next)) || (Table.isMap(current) && Table.isMap(next))
    ? mergeDeepSkipUndefined(current, next, merger)
    : merger(current, next, field);

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === "object" && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Creates a merger that changes only the named fields, and fields that have no value yet. */
export const recordMergerFactory =
  (fields: readonly string[]): Merger =>
  (current, next, field) =>
    fields.includes(field) || current === undefined ? next : current;

/** Merges an update into a table. If `mergeLists` is true, lists are joined instead of replaced. */
export function mergeIfExists<T extends Table<string, unknown>>(
  table: T | null | undefined,
  update: T | null | undefined,
  mergeLists = false,
): T | null {
  if (!table) return null;
  if (!update) return table;
  return mergeLists
    ? (mergeObjectLists(table as never, update as never) as unknown as T)
    : mergeDeepSkipUndefined(table, update);
}
