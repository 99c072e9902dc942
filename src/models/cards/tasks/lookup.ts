import type { Map as Table } from "immutable";
import type { Task } from "./Task";

/**
 * Provides a value for each card id. A table can be used, or an object that computes the values.
 */
export interface Lookup<V> {
  get(taskId: string): V | undefined;
}

/** Reads a field of any card, without a table that must be rebuilt after each change to a card. */
export const createFieldLookup = <Name extends keyof Task>(
  tasks: Table<string, Task>,
  name: Name,
): Lookup<Task[Name]> => ({ get: (taskId) => tasks.get(taskId)?.[name] });
