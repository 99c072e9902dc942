import { Map as Table } from "immutable";
import {
  filteredTasksSelectors,
  selectCardFilterFunction,
  type FilterProps,
} from "@/models/cards/filters/filteredTasksSelectors";
import { filtersSelectors } from "@/models/cards/filters/selectors";
import { sortIdsByOrder } from "@/models/cards/orderValues";
import { TaskStatusFilterType } from "@/models/cards/tasks/taskEnums";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import { listsDomainSelectors, type ListProps } from "./domainSelectors";
import { listFieldSelectors } from "./listFieldSelectors";

interface SpaceProps {
  readonly projectId: string;
}

const {
  selectListIdByTaskId,
  selectListIdsOrderByProjectIds,
  selectListIsArchivedStatuses,
  selectTasksOrderByListIdDomain,
} = listsDomainSelectors;

const noOrderValues: Table<string, number> = Table();

const selectListsOrderByProjectId = (state: RootState, { projectId }: SpaceProps) =>
  selectListIdsOrderByProjectIds(state).get(projectId, noOrderValues);

/** Selects the sorted lists of a space, including archived lists. */
const selectProjectListIdsInOrder = createKeyedSelector(
  ["projectId"],
  [selectListsOrderByProjectId],
  sortIdsByOrder,
);

const selectProjectNotArchivedListIdsInOrder = createKeyedSelector(
  ["projectId"],
  [selectProjectListIdsInOrder, selectListIsArchivedStatuses],
  (listIds, isArchived) => listIds.filter((id) => !isArchived.get(id)),
);

/** Selects the lists with cards that match the filter. Used if the filter shows archived cards. */
const selectListIdsWithFilteredCards = createKeyedSelector(
  ["projectId", "filterId"],
  [
    selectProjectListIdsInOrder,
    filteredTasksSelectors.selectFilteredProjectTaskIds,
    selectListIdByTaskId,
  ],
  (listIds, taskIds, listIdByTaskId) => {
    const filled = new Set(taskIds.map((id) => listIdByTaskId.get(id)));
    return listIds.filter((id) => filled.has(id));
  },
);

/** Returns the order values of all cards in a list, even if the user may not see the list. */
const selectAllTasksOrderByListId = (state: RootState, { listId }: ListProps) =>
  selectTasksOrderByListIdDomain(state).get(listId, noOrderValues);

/** Selects all cards of a list in order. Returns none if the user may not see the list. */
const selectTaskIdsInOrderByListId = createKeyedSelector(
  ["listId"],
  [
    (state: RootState, props: ListProps) =>
      listFieldSelectors.selectHasAccessToList(state, props)
        ? selectAllTasksOrderByListId(state, props)
        : noOrderValues,
  ],
  sortIdsByOrder,
);

/** Filters only the cards of this list, because this runs again after each change to any card. */
const selectFilteredTaskIdsByListId = createKeyedSelector(
  ["listId", "filterId"],
  [selectTaskIdsInOrderByListId, selectCardFilterFunction],
  (taskIds, filter) => filter(taskIds),
);

export const boardSelectors = {
  selectListsOrderByProjectId,
  /** Ids of the sorted lists, by space id. */
  selectProjectsListIds: createSelector([selectListIdsOrderByProjectIds], (orders) =>
    orders.map(sortIdsByOrder),
  ),
  selectProjectListIdsInOrder,
  selectProjectNotArchivedListIdsInOrder,
  /** Ids of the lists that a board shows as columns. */
  selectFilteredListIdsInOrder: (state: RootState, props: SpaceProps & FilterProps): Ids =>
    filtersSelectors.selectFilterBy(state, props)?.get("status") === TaskStatusFilterType.ARCHIVED
      ? selectListIdsWithFilteredCards(state, props)
      : selectProjectNotArchivedListIdsInOrder(state, props),

  selectAllTasksOrderByListId,
  selectTaskIdsInOrderByListId,
  selectFilteredTaskIdsByListId,
  selectListFilteredTasksCount: (state: RootState, props: ListProps & FilterProps) =>
    selectFilteredTaskIdsByListId(state, props).length,
};
