import { Map as Table } from "immutable";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { cps, put, select, takeEvery, type Workflow } from "@/store/effects";
import { successResult } from "@/store/results/createActionResult";
import { filtersActions, type FiltersAction } from "./actions";
import { Filter } from "./Filter";
import { getViewContainerType } from "./filterIds";
import { filtersSelectors } from "./selectors";

/** Keeps the filters of the person's views. Only the web client offers any. */
export function* filtersWorkflows(): Workflow {
  yield* takeEvery(filtersActions.onInit, loadFilter);
  yield* takeEvery(filtersActions.onSetFilterBy, onSetFilterBy);
  yield* takeEvery(filtersActions.onSetSortBy, onSetSortBy);
  yield* takeEvery(filtersActions.onSetGroupBy, onSetGroupBy);
  yield* takeEvery(filtersActions.onClearFilters, onClearFilters);
}

/** Reads a filter from the phone's storage, unless it is known. Its grouping does not come back. */
export function* loadFilter({
  payload: { filterId },
}: {
  readonly payload: { readonly filterId: string };
}): Workflow {
  try {
    if (yield* select(filtersSelectors.selectFilter, { filterId })) return;
    const stored = yield* cps(localStorage.getItem, filterId);
    // The person may have chosen something meanwhile.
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
  const filter = yield* selectOrMake(filterId);
  if (!filterValue && !filter.filterByField) return;
  const { filterByField: filters } = filter;
  const filterByField = filterValue
    ? (filters ?? Table()).set(filterKey, filterValue)
    : (filters?.delete(filterKey) ?? null);
  yield* store("onSetFilterBySuccess", { ...filter, filterByField });
}

/** One sorts by one thing at a time. */
function* onSetSortBy({
  payload: { filterId, sortKey, sortOrder },
}: FiltersAction<"onSetSortBy">): Workflow {
  const filter = yield* selectOrMake(filterId);
  if (!sortOrder && !filter.sortByField) return;
  const sortByField = sortOrder
    ? Table([[sortKey as string, sortOrder]])
    : (filter.sortByField?.delete(sortKey) ?? null);
  yield* store("onSetSortBySuccess", { ...filter, sortByField });
}

function* onSetGroupBy({
  payload: { filterId, groupId },
}: FiltersAction<"onSetGroupBy">): Workflow {
  const filter = yield* selectOrMake(filterId);
  yield* store("onSetGroupBySuccess", { ...filter, groupByField: groupId || null });
}

export function* onClearFilters({
  payload: { filterId },
}: Pick<FiltersAction<"onClearFilters">, "payload">): Workflow {
  yield* store("onClearFiltersSuccess", Filter.make({ id: filterId }));
}

function* selectOrMake(filterId: string): Workflow<Filter> {
  const filter = yield* select(filtersSelectors.selectFilter, { filterId });
  return filter ?? Filter.make({ id: filterId });
}

/** Puts a filter into the store, from where the next change starts, and then into the storage. */
function* store(name: Success, filter: Filter): Workflow {
  yield* put(success(name, filter));
  if (getViewContainerType(filter.id)) return;
  try {
    yield* cps(localStorage.setItem, filter.id, JSON.stringify(filter));
  } catch (error) {
    reportError(error, { filterId: filter.id });
  }
}
