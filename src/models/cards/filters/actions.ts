import type { Map as Table } from "immutable";
import type { TaskSortKey } from "@/models/cards/tasks/taskEnums";
import { defineActions } from "@/store/actions";
import type { ActionResult } from "@/store/results/actionResult";
import type { Filter, FilterValue } from "./Filter";
import type { SortOrder } from "./filterEnums";

const success = (
  actionResult: ActionResult<{ readonly filter: Filter; readonly filterId: string }>,
) => ({ actionResult });

/** Actions that change the filter of a view. Without a new value, the current one is removed. */
export const filtersActions = defineActions("FiltersModel", {
  onInit: (filterId: string) => ({ filterId }),
  onSetFilterBy: (filterId: string, filterKey: string, filterValue?: FilterValue | null) => ({
    filterId,
    filterKey,
    filterValue,
  }),
  onSetFilterBySuccess: success,
  onSetGroupBy: (filterId: string, groupId?: string | null) => ({ filterId, groupId }),
  onSetGroupBySuccess: success,
  onSetSortBy: (filterId: string, sortKey: TaskSortKey, sortOrder?: SortOrder | null) => ({
    filterId,
    sortKey,
    sortOrder,
  }),
  onSetSortBySuccess: success,
  onClearFilters: (filterId: string) => ({ filterId }),
  onClearFiltersSuccess: success,
  onBatchFilters: (filtersData: Table<string, Filter>) => ({ filtersData }),
});

export type FiltersAction<Name extends keyof typeof filtersActions> = ReturnType<
  (typeof filtersActions)[Name]
>;
