import type { Map as Table } from "immutable";
import { selectCurrentUserAccessibleProjectIds } from "@/models/spaces/people/accessibleProjects";
import {
  filterImmutableObjectByKeys,
  filterImmutableObjectByValues,
} from "@/models/spaces/projects/tables";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector, createValueEqualSelector } from "@/store/selectors";
import type { ListsState } from "./reducer";

export interface ListProps {
  readonly listId: string;
}

const selectListsDomain = (state: RootState): ListsState => state.ListsModel;

const selectTable =
  <Name extends keyof ListsState>(name: Name) =>
  (state: RootState): ListsState[Name] =>
    state.ListsModel[name];

const selectProjectIdsByListIdsDomain = selectTable("projectIdsByListIds");
const selectListIdByTaskId = selectTable("listIdByTaskId");
const selectListIdsOrderByProjectDomain = selectTable("listIdsOrderByProject");
const selectTasksOrderByListIdDomain = selectTable("tasksOrderByListId");

const keysOfValues = (table: Table<string, string>, values: Ids): Ids => [
  ...filterImmutableObjectByValues(table, values).keys(),
];

const selectCurrentUserAccessibleListIds = createValueEqualSelector(
  [selectProjectIdsByListIdsDomain, selectCurrentUserAccessibleProjectIds],
  keysOfValues,
);

const selectTasksOrderByList = createSelector(
  [selectTasksOrderByListIdDomain, selectCurrentUserAccessibleListIds],
  filterImmutableObjectByKeys,
);

export const listsDomainSelectors = {
  // These selectors also return lists and cards that the user may not see.
  selectListsDomain,
  selectListNames: selectTable("listNames"),
  selectListIsArchivedStatuses: selectTable("listIsArchivedStatuses"),
  selectListsFollowers: selectTable("listFollowers"),
  selectProjectIdsByListIdsDomain,
  selectListIdByTaskId,
  selectListIdsOrderByProjectDomain,
  selectTasksOrderByListIdDomain,

  // These selectors return only lists and cards that the user may see.
  selectCurrentUserAccessibleListIds,
  selectListIdsOrderByProjectIds: createSelector(
    [selectListIdsOrderByProjectDomain, selectCurrentUserAccessibleProjectIds],
    filterImmutableObjectByKeys,
  ),
  selectProjectIdsByListIds: createSelector(
    [selectProjectIdsByListIdsDomain, selectCurrentUserAccessibleListIds],
    filterImmutableObjectByKeys,
  ),

  selectCurrentUserAccessibleTaskIds: createValueEqualSelector(
    [selectListIdByTaskId, selectCurrentUserAccessibleListIds],
    keysOfValues,
  ),
  selectListIdByTaskIdDomain: createSelector(
    [selectListIdByTaskId, selectCurrentUserAccessibleListIds],
    filterImmutableObjectByValues,
  ),
  selectTasksOrderByList,
  selectTaskIdsByListIds: createSelector([selectTasksOrderByList], (orders) =>
    orders.map((cards): Ids => [...cards.keys()]),
  ),
  /** Unsorted. Undefined if the list is not loaded, or if the user may not see it. */
  selectTaskIdsByListId: createKeyedSelector(
    ["listId"],
    [(state: RootState, { listId }: ListProps) => selectTasksOrderByList(state).get(listId)],
    (cards): Ids | undefined => cards && [...cards.keys()],
  ),
};
