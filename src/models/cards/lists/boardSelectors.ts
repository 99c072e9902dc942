import { Map as Table } from "immutable";
import {
  filteredTasksSelectors,
  selectCardFilter,
  type FilterProps,
} from "@/models/cards/filters/filteredTasksSelectors";
import { filtersSelectors } from "@/models/cards/filters/selectors";
import { idsInOrder } from "@/models/cards/orderValues";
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

const noOrders: Table<string, number> = Table();

// The lists of a space

const selectListsOrderByProjectId = (state: RootState, { projectId }: SpaceProps) =>
  selectListIdsOrderByProjectIds(state).get(projectId, noOrders);

/** Archived lists, too. */
const selectProjectListIdsInOrder = createKeyedSelector(
  ["projectId"],
  [selectListsOrderByProjectId],
  idsInOrder,
);

const selectProjectNotArchivedListIdsInOrder = createKeyedSelector(
  ["projectId"],
  [selectProjectListIdsInOrder, selectListIsArchivedStatuses],
  (listIds, isArchived) => listIds.filter((id) => !isArchived.get(id)),
);

/** For a filter that shows archived cards: the lists that hold some. */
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

// The cards of a list

/** Of every card of the list, whether or not the signed-in person may see it. */
const selectAllTasksOrderByListId = (state: RootState, { listId }: ListProps) =>
  selectTasksOrderByListIdDomain(state).get(listId, noOrders);

/** Archived cards, too. */
const selectTaskIdsInOrderByListId = createKeyedSelector(
  ["listId"],
  [
    (state: RootState, props: ListProps) =>
      listFieldSelectors.selectHasAccessToList(state, props)
        ? selectAllTasksOrderByListId(state, props)
        : noOrders,
  ],
  idsInOrder,
);

/** The cards that a column shows. It reads only its own: most changes concern those of other lists. */
const selectFilteredTaskIdsByListId = createKeyedSelector(
  ["listId", "filterId"],
  [selectTaskIdsInOrderByListId, selectCardFilter],
  (taskIds, filter) => filter(taskIds),
);

export const boardSelectors = {
  selectListsOrderByProjectId,
  /** The lists of all spaces. */
  selectProjectsListIds: createSelector([selectListIdsOrderByProjectIds], (orders) =>
    orders.map(idsInOrder),
  ),
  selectProjectListIdsInOrder,
  selectProjectNotArchivedListIdsInOrder,
  /** The columns of a board. */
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
