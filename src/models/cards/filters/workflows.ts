import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { cps, put, select, type Workflow } from "@/store/effects";
import { successResult } from "@/store/results/createActionResult";
import { filtersActions } from "./actions";
import { Filter } from "./Filter";
import { filtersSelectors } from "./selectors";

/** Reads a filter from the phone's storage, unless it is known. Its grouping does not come back. */
export function* loadFilter({
  payload: { filterId },
}: {
  readonly payload: { readonly filterId: string };
}): Workflow {
  try {
    if (yield* select(filtersSelectors.selectFilter, { filterId })) return;
    const stored = yield* cps(localStorage.getItem, filterId);
    if (!stored) return;
    const { filterByField = null, sortByField = null } = Filter.read(JSON.parse(stored));
    const filter = Filter.make({ id: filterId, filterByField, sortByField });
    yield* put(
      filtersActions.onSetFilterBySuccess(
        successResult("onSetFilterBySuccess", { filter, filterId }),
      ),
    );
  } catch (error) {
    reportError(error);
  }
}
