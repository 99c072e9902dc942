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

/** The lists of the spaces that the signed-in person may see. */
const selectCurrentUserAccessibleListIds = createValueEqualSelector(
  [selectProjectIdsByListIdsDomain, selectCurrentUserAccessibleProjectIds],
  keysOfValues,
);

const selectTasksOrderByList = createSelector(
  [selectTasksOrderByListIdDomain, selectCurrentUserAccessibleListIds],
  filterImmutableObjectByKeys,
);

/** The tables as they are, and limited to what the signed-in person may see. */
export const listsDomainSelectors = {
  selectListsDomain,
  selectListNames: selectTable("listNames"),
  selectListIsArchivedStatuses: selectTable("listIsArchivedStatuses"),
  selectListsFollowers: selectTable("listFollowers"),
  selectProjectIdsByListIdsDomain,
  selectListIdByTaskId,
  selectListIdsOrderByProjectDomain,
  selectTasksOrderByListIdDomain,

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
  /** The cards of one list, in no order. */
  selectTaskIdsByListId: createKeyedSelector(
    ["listId"],
    [(state: RootState, { listId }: ListProps) => selectTasksOrderByList(state).get(listId)],
    (cards): Ids | undefined => cards && [...cards.keys()],
  ),
};
