import { Map as Table } from "immutable";
import { mergeObjectLists } from "./lists";
import { keepEqual } from "./tables";

/** Chooses between the value that is there and the one that an update brings. */
type Merger = (current: unknown, next: unknown, field: string) => unknown;

/**
 * Merges an update into a table or record, key by key to any depth. A value that the update lacks
 * stays as it is, a null replaces it, and what changes nothing gives back the very same object.
 */
export function mergeDeepSkipUndefined<T>(
  current: T,
  update: unknown,
  merger: Merger = keepEqual,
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

/** A merger that takes only the named fields from an update, and others where none was known. */
export const recordMergerFactory =
  (fields: readonly string[]): Merger =>
  (current, next, field) =>
    fields.includes(field) || current === undefined ? next : current;

/** Merges where there is a table at all; its lists can be joined instead of replaced. */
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
