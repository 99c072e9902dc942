import type { Map as Table } from "immutable";
import type { Task } from "./Task";

/** What says something of one card at a time: a table, or what stands in for one. */
export interface Lookup<V> {
  get(taskId: string): V | undefined;
}

/** Stands in for a table of that field of all cards, which each change of a card would make anew. */
export const lookUpField = <Name extends keyof Task>(
  tasks: Table<string, Task>,
  name: Name,
): Lookup<Task[Name]> => ({ get: (taskId) => tasks.get(taskId)?.[name] });
