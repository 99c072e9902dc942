import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntries, putEntry } from "@/store/tables";
import { filtersActions } from "./actions";
import type { Filter } from "./Filter";

/**
 * Filters stay in the store when the user signs out or opens another workspace. The id of a filter
 * contains the user id, so another user does not get it.
 */
export interface FiltersState {
  readonly filtersData: Table<string, Filter>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly FiltersModel: FiltersState;
  }
}

const initialState: FiltersState = { filtersData: Table() };

export const filtersReducer = createReducer(initialState, (on) => {
  for (const success of [
    filtersActions.onSetFilterBySuccess,
    filtersActions.onSetGroupBySuccess,
    filtersActions.onSetSortBySuccess,
    filtersActions.onClearFiltersSuccess,
  ]) {
    on(success, (state, { payload }) => {
      const { filter, filterId } = payload.actionResult.data;
      return change(state, { filtersData: putEntry(state.filtersData, filterId, filter) });
    });
  }
  on(filtersActions.onBatchFilters, (state, { payload }) =>
    change(state, { filtersData: putEntries(state.filtersData, payload.filtersData) }),
  );
});
