/*
 * Runs the searches when their actions are dispatched and puts the results back into the store as
 * further actions. Cards and spaces are first cleared and then searched, and the combined action
 * only waits and then starts those two searches. All three end in `runSearch`, which selects the
 * ids and dispatches a success or failure action.
 */
import { Map as Table } from "immutable";
import { reportError } from "@/client/reportError";
import { delay, put, select, takeLatest, type Workflow } from "@/store/effects";
import type { Ids } from "@/store/lists";
import { createActionResult, successResult } from "@/store/results/createActionResult";
import type { RootState } from "@/store/rootState";
import { shortDebounceTime } from "@/store/time";
import { searchActions, type TaskResults } from "./actions";
import { searchSelectors } from "./searchSelectors";

/** Searches in data that is already in the store. No screen of this app starts a search yet. */
export function* searchWorkflows(): Workflow {
  yield* takeLatest(searchActions.searchTasks, function* ({ type: _, ...props }) {
    yield* put(searchActions.searchTasksClear());
    if (props.searchString) yield* runSearch("searchTasks", props, searchSelectors.searchTasks());
    else {
      // A table and not an empty list, because the reducer can only mark spaces as shown entirely
      // while the results are a table.
      const results: TaskResults = Table();
      yield* put(
        searchActions.searchTasksSuccess(successResult("searchTasksSuccess", { results })),
      );
    }
  });
  yield* takeLatest(searchActions.searchProjects, function* ({ type: _, ...props }) {
    yield* put(searchActions.searchProjectsClear());
    yield* runSearch("searchProjects", props, searchSelectors.searchProjects());
  });
  // Wait until the user stops typing, and search only for the latest text.
  yield* takeLatest(
    searchActions.searchProjectsAndTasks,
    function* ({ searchString, projectId }): Workflow {
      // A newer action cancels this workflow during the wait, so a text that is typed over quickly
      // never reaches the two searches.
      yield* delay(shortDebounceTime);
      yield* put(searchActions.searchProjects(searchString, projectId));
      yield* put(searchActions.searchTasks(searchString, projectId));
    },
  );
  yield* takeLatest(searchActions.searchUsers, function* ({ searchString }) {
    yield* delay(shortDebounceTime);
    yield* runSearch("searchUsers", { searchString }, searchSelectors.searchUsers);
  });
}

function* runSearch<Props extends { readonly searchString: string }>(
  name: "searchTasks" | "searchProjects" | "searchUsers",
  props: Props,
  selector: (state: RootState, props: Props) => Ids,
): Workflow {
  try {
    // An empty text gives an empty list without running the selector.
    const results = props.searchString === "" ? [] : yield* select(selector, props);
    const result = successResult(`${name}Success`, { results });
    // The name selects the action: "searchUsers" leads to `searchUsersSuccess`, or to
    // `searchUsersFailure` in the catch block.
    yield* put(searchActions[`${name}Success`](result));
  } catch (error) {
    const result = createActionResult({ code: `${name}Failure`, error });
    yield* put(searchActions[`${name}Failure`](result));
    reportError(error, { ...props });
  }
}
