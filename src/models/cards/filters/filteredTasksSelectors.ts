import { usersSelectors } from "@/models/accounts/users/selectors";
import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { searchDomainSelectors } from "@/models/cards/search/domainSelectors";
import { tagsSelectors } from "@/models/cards/tags/selectors";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { createFieldLookup } from "@/models/cards/tasks/lookup";
import { taskPeopleSelectors } from "@/models/cards/tasks/taskPeopleSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import { filterTasks, getTaskFiltersResultsForPath, type FilterBy } from "./filterTasks";
import { filtersSelectors } from "./selectors";
import { sortTasks, type SortBy } from "./sortTasks";

/** The views of this app pass neither property. Only the web client has filters. */
export interface FilterProps {
  readonly filterId?: string | undefined;
  readonly defaultFilterBy?: FilterBy | undefined;
}
interface SortProps {
  readonly filterId?: string | undefined;
  readonly defaultSortBy?: SortBy | undefined;
}
interface FilterPathProps {
  readonly filterPath?: readonly string[] | undefined;
}

/** Selects the data that filters read. Looks up a field of a card only when it is needed. */
const selectFilterInput = createSelector(
  [
    tasksDomainSelectors.selectTasksData,
    tasksDomainSelectors.selectTaskPeopleRoleDomain,
    tasksDomainSelectors.selectProjectIdsByTaskIdsDomain,
    tagsSelectors.selectTagsByObjectId,
    listsDomainSelectors.selectListIdByTaskId,
    listsDomainSelectors.selectListIsArchivedStatuses,
    usersSelectors.selectCurrentUserFirstDayOfWeek,
  ],
  (
    tasks,
    taskPeopleRole,
    projectIdsByTaskIds,
    tagsByObjectId,
    listIdByTaskId,
    listIsArchivedStatuses,
    weekStartsOn,
  ) => ({
    tasks,
    taskStatuses: createFieldLookup(tasks, "status"),
    taskDueDates: createFieldLookup(tasks, "dueDate"),
    taskProgressEstimates: createFieldLookup(tasks, "progress"),
    taskIsArchivedStatuses: createFieldLookup(tasks, "isArchived"),
    taskPeopleRole,
    projectIdsByTaskIds,
    tagsByObjectId,
    listIdByTaskId,
    listIsArchivedStatuses,
    weekStartsOn,
  }),
);

/**
 * Selects a function that removes hidden cards from a list of ids. A card is hidden if it doesn't
 * match the filter or the search, or if it is a new copy whose data is not loaded yet.
 */
export const selectCardFilterFunction = createKeyedSelector(
  ["filterId"],
  [
    selectFilterInput,
    filtersSelectors.selectFilterBy,
    (_state: RootState, { defaultFilterBy }: FilterProps) => defaultFilterBy,
    searchDomainSelectors.selectTaskSearch,
  ],
  ({ tasks, ...data }, filterBy, defaultFilterBy, search) => {
    const hits = search.value === "" ? undefined : new Set<unknown>(search.results);
    return (ids: Ids): Ids => {
      const taskIds = ids.filter((id) => tasks.has(id) && (!hits || hits.has(id)));
      return filterTasks({ ...data, taskIds, filterBy, defaultFilterBy });
    };
  },
);

const selectFilteredProjectTaskIds = createKeyedSelector(
  ["projectId", "filterId"],
  [tasksDomainSelectors.selectProjectTaskIds, selectCardFilterFunction],
  (taskIds, filter) => filter(taskIds),
);

/** Selects the data that filters and sorting read. */
const selectTasksRelatedData = createSelector(
  [
    tasksDomainSelectors.selectAllTaskIds,
    selectFilterInput,
    listsDomainSelectors.selectTasksOrderByList,
    listsDomainSelectors.selectListNames,
    projectsDomainSelectors.selectProjectNames,
  ],
  (taskIds, data, tasksOrderByList, listNames, projectNames) => ({
    ...data,
    taskIds,
    tasksOrderByList,
    taskNames: createFieldLookup(data.tasks, "name"),
    taskListNames: {
      get: (taskId: string) => listNames.get(data.listIdByTaskId.get(taskId) ?? ""),
    },
    taskProjectNames: {
      get: (taskId: string) => projectNames.get(data.projectIdsByTaskIds.get(taskId) ?? ""),
    },
  }),
);

const selectDefaultSortBy = (_state: RootState, { defaultSortBy }: SortProps) => defaultSortBy;

const selectFilteredTaskIdsForPath = createKeyedSelector(
  ["filterId", "filterPath"],
  [
    selectTasksRelatedData,
    filtersSelectors.selectFilterBy,
    (_state: RootState, { defaultFilterBy }: FilterProps) => defaultFilterBy,
    (_state: RootState, { filterPath }: FilterPathProps) => filterPath,
  ],
  (data, filterBy, defaultFilterBy, filterPath) =>
    getTaskFiltersResultsForPath({ ...data, filterBy, defaultFilterBy, filterPath }),
);

export const filteredTasksSelectors = {
  selectFilteredProjectTaskIds,

  // Only the web client uses the selectors below.
  selectTasksRelatedData,
  selectProjectTasksRelatedData: createKeyedSelector(
    ["projectId"],
    [tasksDomainSelectors.selectProjectTaskIds, selectFilterInput],
    (taskIds, data) => ({ ...data, taskIds }),
  ),
  selectFilteredTaskIdsForPath,
  selectFilteredTaskIdsCountPreview: createKeyedSelector(
    ["projectId", "filterId", "filterPath"],
    [selectFilteredTaskIdsForPath, tasksDomainSelectors.selectProjectTaskIds],
    (taskIds, projectTaskIds) => {
      const ofSpace = new Set(projectTaskIds);
      return taskIds.filter((id) => ofSpace.has(id)).length;
    },
  ),
  selectFilteredAndSortedProjectTaskIds: createKeyedSelector(
    ["projectId", "filterId"],
    [
      selectFilteredProjectTaskIds,
      selectTasksRelatedData,
      filtersSelectors.selectSortBy,
      selectDefaultSortBy,
    ],
    sortTasks,
  ),
  selectFilteredAllTasksAssignedToUser: createKeyedSelector(
    ["userId", "filterId"],
    [
      taskPeopleSelectors.selectAllTasksAssignedToUser,
      selectCardFilterFunction,
      selectTasksRelatedData,
      filtersSelectors.selectSortBy,
      selectDefaultSortBy,
    ],
    (taskIds, filter, data, sortBy, defaultSortBy) =>
      sortTasks(filter(taskIds), data, sortBy, defaultSortBy),
  ),
};
