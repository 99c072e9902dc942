import type { Map as Table } from "immutable";
import { sortIdsByOrder } from "@/models/cards/orderValues";
import { compareNumbers, compareString } from "@/models/cards/tasks/comparators";
import type { Lookup } from "@/models/cards/tasks/lookup";
import { TaskSortKey } from "@/models/cards/tasks/taskEnums";
import type { Ids } from "@/store/lists";
import type { Filter } from "./Filter";
import type { SortOrder } from "./filterEnums";

export type SortBy = Filter["sortByField"];

interface SortData {
  /** The number that defines a card's position in its list, by list id and card id. */
  readonly tasksOrderByList: Table<string, Table<string, number>>;
  readonly taskNames: Lookup<string>;
  /** Name of the list that contains a card, by card id. */
  readonly taskListNames: Lookup<string | undefined>;
  /** Name of the space that contains a card, by card id. */
  readonly taskProjectNames: Lookup<string | undefined>;
  readonly taskProgressEstimates: Lookup<number>;
  readonly taskDueDates: Lookup<number | null>;
}

/** Sorts cards by list, and within each list by position. Leaves out cards without a position. */
export function sortTasksByOrderInLists(
  taskIds: Ids,
  tasksOrderByList: SortData["tasksOrderByList"],
): Ids {
  const wanted = new Set(taskIds);
  return [...tasksOrderByList.values()].flatMap((orders) =>
    sortIdsByOrder(orders.filter((_order, id) => wanted.has(id))),
  );
}

/**
 * Sorts cards by the first entry of `sortBy`, or of `defaultSortBy` if `sortBy` is empty. Cards
 * with equal values keep the order that they have in their lists.
 */
export function sortTasks(
  taskIds: Ids,
  data: SortData,
  sortBy?: SortBy,
  defaultSortBy?: SortBy,
): Ids {
  const inLists = sortTasksByOrderInLists(taskIds, data.tasksOrderByList);
  const [key, order] = (sortBy?.size ? sortBy : defaultSortBy)?.entries().next().value ?? [];
  const compare = key && order && createComparator(key, order, data);
  return compare ? [...inLists].sort(compare) : inLists;
}

function createComparator(key: string, order: SortOrder, data: SortData) {
  const byText = (texts: Lookup<string | undefined>) => (a: string, b: string) =>
    compareString(texts.get(a), texts.get(b), order);
  const byNumber = (numbers: Lookup<number | null>) => (a: string, b: string) =>
    compareNumbers(numbers.get(a), numbers.get(b), order);
  switch (key) {
    case TaskSortKey.NAME:
      return byText(data.taskNames);
    case TaskSortKey.SPACE:
      return byText(data.taskProjectNames);
    case TaskSortKey.LIST:
      return byText(data.taskListNames);
    case TaskSortKey.DATE:
      return byNumber(data.taskDueDates);
    case TaskSortKey.PROGRESS:
      return byNumber(data.taskProgressEstimates);
    default:
      return undefined;
  }
}
