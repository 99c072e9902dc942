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

const createTableSelector =
  <Name extends keyof ListsState>(name: Name) =>
  (state: RootState): ListsState[Name] =>
    state.ListsModel[name];

const selectProjectIdsByListIdsDomain = createTableSelector("projectIdsByListIds");
const selectListIdByTaskId = createTableSelector("listIdByTaskId");
const selectListIdsOrderByProjectDomain = createTableSelector("listIdsOrderByProject");
const selectTasksOrderByListIdDomain = createTableSelector("tasksOrderByListId");

const findKeysByValues = (table: Table<string, string>, values: Ids): Ids => [
  ...filterImmutableObjectByValues(table, values).keys(),
];

const selectCurrentUserAccessibleListIds = createValueEqualSelector(
  [selectProjectIdsByListIdsDomain, selectCurrentUserAccessibleProjectIds],
  findKeysByValues,
);

const selectTasksOrderByList = createSelector(
  [selectTasksOrderByListIdDomain, selectCurrentUserAccessibleListIds],
  filterImmutableObjectByKeys,
);

export const listsDomainSelectors = {
  // These selectors also return lists and cards that the user may not see.
  selectListsDomain,
  selectListNames: createTableSelector("listNames"),
  selectListIsArchivedStatuses: createTableSelector("listIsArchivedStatuses"),
  selectListsFollowers: createTableSelector("listFollowers"),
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
    findKeysByValues,
  ),
  selectListIdByTaskIdDomain: createSelector(
    [selectListIdByTaskId, selectCurrentUserAccessibleListIds],
    filterImmutableObjectByValues,
  ),
  selectTasksOrderByList,
  selectTaskIdsByListIds: createSelector([selectTasksOrderByList], (orders) =>
    orders.map((cards): Ids => [...cards.keys()]),
  ),
  /** Unsorted card ids. Undefined if the list is not loaded, or if the user may not see it. */
  selectTaskIdsByListId: createKeyedSelector(
    ["listId"],
    [(state: RootState, { listId }: ListProps) => selectTasksOrderByList(state).get(listId)],
    (cards): Ids | undefined => cards && [...cards.keys()],
  ),
};
