import { Map as Table } from "immutable";
import type { RootState } from "@/store/rootState";
import type { Filter, FilterValue } from "./Filter";

interface FilterProps {
  /** Undefined in the views of this app. Only the web client has filters. */
  readonly filterId?: string | undefined;
}

const emptyFilterValues: Filter["filterByField"] = Table();
const emptySortValues: Filter["sortByField"] = Table();

const selectFiltersDomain = (state: RootState) => state.FiltersModel;
const selectFiltersData = (state: RootState) => state.FiltersModel.filtersData;

const selectFilter = (state: RootState, { filterId = "" }: FilterProps): Filter | undefined =>
  selectFiltersData(state).get(filterId);

const isFilterValueSet = (value: FilterValue) => typeof value === "string" || value.length > 0;

/** Without a stored filter, `selectFilterBy` and `selectSortBy` return an empty table, not null. */
export const filtersSelectors = {
  selectFiltersDomain,
  selectFiltersData,
  selectFilter,
  selectFilterBy: (state: RootState, props: FilterProps) => {
    const filter = selectFilter(state, props);
    return filter ? filter.filterByField : emptyFilterValues;
  },
  selectSortBy: (state: RootState, props: FilterProps) => {
    const filter = selectFilter(state, props);
    return filter ? filter.sortByField : emptySortValues;
  },
  selectGroupBy: (state: RootState, props: FilterProps) =>
    selectFilter(state, props)?.groupByField ?? null,
  selectFiltersCount: (state: RootState, props: FilterProps) =>
    selectFilter(state, props)?.filterByField?.count(isFilterValueSet) ?? 0,
  selectFilterByProperty: (
    state: RootState,
    { property, ...props }: FilterProps & { readonly property: string },
  ) => selectFilter(state, props)?.filterByField?.get(property),
};
