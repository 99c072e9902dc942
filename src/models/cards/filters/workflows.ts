import { Map as Table } from "immutable";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { cps, put, select, takeEvery, type Workflow } from "@/store/effects";
import { successResult } from "@/store/results/createActionResult";
import { filtersActions, type FiltersAction } from "./actions";
import { Filter } from "./Filter";
import { getViewContainerType } from "./filterIds";
import { filtersSelectors } from "./selectors";

/** Handles actions that only the web client dispatches. */
export function* filtersWorkflows(): Workflow {
  yield* takeEvery(filtersActions.onInit, loadFilter);
  yield* takeEvery(filtersActions.onSetFilterBy, onSetFilterBy);
  yield* takeEvery(filtersActions.onSetSortBy, onSetSortBy);
  yield* takeEvery(filtersActions.onSetGroupBy, onSetGroupBy);
  yield* takeEvery(filtersActions.onClearFilters, onClearFilters);
}

/** Loads a filter from the device, unless it is already in the store. Ignores its grouping. */
export function* loadFilter({
  payload: { filterId },
}: {
  readonly payload: { readonly filterId: string };
}): Workflow {
  try {
    if (yield* select(filtersSelectors.selectFilter, { filterId })) return;
    const stored = yield* cps(localStorage.getItem, filterId);
    // Don't overwrite a filter that the user has changed during the read.
    if (!stored || (yield* select(filtersSelectors.selectFilter, { filterId }))) return;
    const { filterByField = null, sortByField = null } = Filter.read(JSON.parse(stored));
    const filter = Filter.make({ id: filterId, filterByField, sortByField });
    yield* put(success("onSetFilterBySuccess", filter));
  } catch (error) {
    reportError(error);
  }
}

type Success = Extract<keyof typeof filtersActions, `${string}Success`>;

const success = (name: Success, filter: Filter) =>
  filtersActions[name](successResult(name, { filter, filterId: filter.id }));

function* onSetFilterBy({
  payload: { filterId, filterKey, filterValue },
}: FiltersAction<"onSetFilterBy">): Workflow {
  const filter = yield* selectOrCreateFilter(filterId);
  if (!filterValue && !filter.filterByField) return;
  const { filterByField: filters } = filter;
  const filterByField = filterValue
    ? (filters ?? Table()).set(filterKey, filterValue)
    : (filters?.delete(filterKey) ?? null);
  yield* saveFilter("onSetFilterBySuccess", { ...filter, filterByField });
}

/** Replaces the sort key. Cards are sorted by only one key at a time. */
function* onSetSortBy({
  payload: { filterId, sortKey, sortOrder },
}: FiltersAction<"onSetSortBy">): Workflow {
  const filter = yield* selectOrCreateFilter(filterId);
  if (!sortOrder && !filter.sortByField) return;
  const sortByField = sortOrder
    ? Table([[sortKey as string, sortOrder]])
    : (filter.sortByField?.delete(sortKey) ?? null);
  yield* saveFilter("onSetSortBySuccess", { ...filter, sortByField });
}

function* onSetGroupBy({
  payload: { filterId, groupId },
}: FiltersAction<"onSetGroupBy">): Workflow {
  const filter = yield* selectOrCreateFilter(filterId);
  yield* saveFilter("onSetGroupBySuccess", { ...filter, groupByField: groupId || null });
}

export function* onClearFilters({
  payload: { filterId },
}: Pick<FiltersAction<"onClearFilters">, "payload">): Workflow {
  yield* saveFilter("onClearFiltersSuccess", Filter.make({ id: filterId }));
}

function* selectOrCreateFilter(filterId: string): Workflow<Filter> {
  const filter = yield* select(filtersSelectors.selectFilter, { filterId });
  return filter ?? Filter.make({ id: filterId });
}

/** Saves a filter. The store is updated first, because the user's next change builds on it. */
function* saveFilter(name: Success, filter: Filter): Workflow {
  yield* put(success(name, filter));
  if (getViewContainerType(filter.id)) return;
  try {
    yield* cps(localStorage.setItem, filter.id, JSON.stringify(filter));
  } catch (error) {
    reportError(error, { filterId: filter.id });
  }
}
