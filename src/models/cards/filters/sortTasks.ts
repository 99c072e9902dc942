import type { Map as Table } from "immutable";
import { idsInOrder } from "@/models/cards/orderValues";
import { compareNumbers, compareString } from "@/models/cards/tasks/comparators";
import type { Lookup } from "@/models/cards/tasks/lookup";
import { TaskSortKey } from "@/models/cards/tasks/taskEnums";
import type { Ids } from "@/store/lists";
import type { Filter } from "./Filter";
import type { SortOrder } from "./filterEnums";

export type SortBy = Filter["sortByField"];

interface SortData {
  /** By list, the order value of each of its cards. */
  readonly tasksOrderByList: Table<string, Table<string, number>>;
  readonly taskNames: Lookup<string>;
  /** By card, the name of its list. */
  readonly taskListNames: Lookup<string | undefined>;
  /** By card, the name of its space. */
  readonly taskProjectNames: Lookup<string | undefined>;
  readonly taskProgressEstimates: Lookup<number>;
  readonly taskDueDates: Lookup<number | null>;
}

/** The cards list by list, and there in their order. A card without a place is left out. */
export function sortTasksByOrderInLists(
  taskIds: Ids,
  tasksOrderByList: SortData["tasksOrderByList"],
): Ids {
  const wanted = new Set(taskIds);
  return [...tasksOrderByList.values()].flatMap((orders) =>
    idsInOrder(orders.filter((_order, id) => wanted.has(id))),
  );
}

/** Sorts by the first entry of the given order; cards that are equal there stay as in their lists. */
export function sortTasks(
  taskIds: Ids,
  data: SortData,
  sortBy?: SortBy,
  defaultSortBy?: SortBy,
): Ids {
  const inLists = sortTasksByOrderInLists(taskIds, data.tasksOrderByList);
  const [key, order] = (sortBy?.size ? sortBy : defaultSortBy)?.entries().next().value ?? [];
  const compare = key && order && comparatorFor(key, order, data);
  return compare ? [...inLists].sort(compare) : inLists;
}

function comparatorFor(key: string, order: SortOrder, data: SortData) {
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
