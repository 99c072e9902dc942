import { Map as Table } from "immutable";
import type { RoleByUserId } from "@/models/cards/tasks/actions";
import { getTaskAssigneeIdsFromTaskPeopleRole } from "@/models/cards/tasks/assignees";
import type { Lookup } from "@/models/cards/tasks/lookup";
import { TaskStatus, TaskStatusFilterType } from "@/models/cards/tasks/taskEnums";
import type { Ids } from "@/store/lists";
import { createDueDateMatcher } from "./dueDates";
import type { Filter, FilterValue } from "./Filter";
import { EMPTY_FILTER_OPTION } from "./filterEnums";

export type FilterBy = Filter["filterByField"];

interface FilterInput {
  readonly taskIds?: Ids | null | undefined;
  readonly filterBy?: FilterBy | undefined;
  /** Used for the status or the due date if `filterBy` has no value for it. */
  readonly defaultFilterBy?: FilterBy | undefined;
  readonly taskStatuses: Lookup<TaskStatus>;
  readonly taskProgressEstimates: Lookup<number>;
  readonly taskDueDates: Lookup<number | null>;
  readonly taskIsArchivedStatuses: Lookup<boolean>;
  readonly taskPeopleRole: Lookup<RoleByUserId>;
  readonly tagsByObjectId: Lookup<Ids>;
  readonly projectIdsByTaskIds?: Lookup<string> | undefined;
  readonly listIdByTaskId: Lookup<string>;
  /** Whether a list is archived, by list id. */
  readonly listIsArchivedStatuses: Lookup<boolean>;
  /** First day of the week. 0 is Sunday. */
  readonly weekStartsOn: number;
}

const allStatusesFilter: FilterBy = Table({ status: TaskStatusFilterType.ALL });
const none: Ids = [];

/** Returns the cards that match the filter, in the given order. */
export const filterTasks = (input: FilterInput): Ids =>
  [filterByTags, filterByProjects, filterByStatus, filterByDueDate, filterByAssigneeIds].reduce(
    (taskIds, filter) => (taskIds.length > 0 ? filter({ ...input, taskIds }) : taskIds),
    input.taskIds ?? none,
  );

/** Returns the cards that would match if the filter had the key and value in `filterPath`. */
export function getTaskFiltersResultsForPath({
  filterPath,
  ...input
}: FilterInput & { readonly filterPath?: readonly string[] | null | undefined }): Ids {
  const [key, value] = filterPath ?? [];
  if (key === undefined || value === undefined) return input.taskIds ?? none;
  const choice = multiValueFilterKeys.includes(key) ? [value] : value;
  const filterBy = (input.filterBy ?? Table<string, FilterValue>()).set(key, choice);
  return filterTasks({ ...input, filterBy });
}

const multiValueFilterKeys: readonly string[] = ["assigneeId", "projects", "dueDate", "tags"];

/** Returns the values of a filter that can have several. If there are none, all cards match. */
function getFilterValues(filterBy: FilterBy | undefined, key: string): Ids | undefined {
  const value = filterBy?.get(key);
  return value === undefined || typeof value === "string" ? undefined : value;
}

/** Returns the cards with a wanted tag or assignee. The option "none" finds cards without any. */
function filterByAnyValue(taskIds: Ids, wanted: Ids = none, listOf: (taskId: string) => Ids): Ids {
  if (wanted.length === 0) return taskIds;
  return taskIds.filter((taskId) => {
    const tagOrUserIds = listOf(taskId);
    return tagOrUserIds.length > 0
      ? tagOrUserIds.some((id) => wanted.includes(id))
      : wanted.includes(EMPTY_FILTER_OPTION);
  });
}

export const filterByTags = ({ taskIds, filterBy, tagsByObjectId }: FilterInput): Ids =>
  filterByAnyValue(
    taskIds ?? none,
    getFilterValues(filterBy, "tags"),
    (taskId) => tagsByObjectId.get(taskId) ?? none,
  );

export const filterByAssigneeIds = ({ taskIds, filterBy, taskPeopleRole }: FilterInput): Ids =>
  filterByAnyValue(taskIds ?? none, getFilterValues(filterBy, "assigneeId"), (taskId) =>
    getTaskAssigneeIdsFromTaskPeopleRole(taskId, taskPeopleRole),
  );

export function filterByProjects({ taskIds, filterBy, projectIdsByTaskIds }: FilterInput): Ids {
  const wanted = getFilterValues(filterBy, "projects") ?? none;
  if (!projectIdsByTaskIds || wanted.length === 0) return taskIds ?? none;
  return (taskIds ?? none).filter((id) => wanted.includes(projectIdsByTaskIds.get(id) ?? ""));
}

export function filterByStatus({
  taskIds,
  filterBy,
  defaultFilterBy = allStatusesFilter,
  ...input
}: FilterInput): Ids {
  const wanted = filterBy?.get("status") ?? defaultFilterBy?.get("status");
  if (!wanted) return taskIds ?? none;
  const isArchived = (id: string) =>
    input.taskIsArchivedStatuses.get(id) ||
    input.listIsArchivedStatuses.get(input.listIdByTaskId.get(id) ?? "") ||
    false;
  const hasEnded = (id: string) => input.taskProgressEstimates.get(id) === 100;
  return (taskIds ?? none).filter((id) => {
    if (wanted === TaskStatusFilterType.ARCHIVED) return isArchived(id);
    if (isArchived(id)) return false;
    const status = input.taskStatuses.get(id);
    if (wanted === TaskStatusFilterType.COMPLETED) {
      return status === TaskStatus.COMPLETED && hasEnded(id);
    }
    return (
      wanted !== TaskStatusFilterType.ACTIVE || (status === TaskStatus.ACTIVE && !hasEnded(id))
    );
  });
}

export function filterByDueDate({
  taskIds,
  filterBy,
  defaultFilterBy,
  taskDueDates,
  weekStartsOn,
}: FilterInput): Ids {
  const names =
    getFilterValues(filterBy, "dueDate") ?? getFilterValues(defaultFilterBy, "dueDate") ?? none;
  if (names.length === 0) return taskIds ?? none;
  const isWanted = createDueDateMatcher(names, weekStartsOn);
  return (taskIds ?? none).filter((id) => isWanted(taskDueDates.get(id)));
}
