/*
 * Holds the state of three independent searches in the store: for cards, for spaces and for users.
 * A clear action empties a search and marks it as not loaded, and a success action stores the
 * found ids and marks it as loaded. The card search also keeps its text, and its results can be a
 * table of spaces instead of a list of ids.
 */
import { Map as Table } from "immutable";
import { createReducer } from "@/store/createReducer";
import type { Ids } from "@/store/lists";
import type { ActionResult } from "@/store/results/actionResult";
import { searchActions, type TaskResults } from "./actions";

interface Search {
  readonly isLoaded: boolean;
  /** Ids of the spaces or users that were found. */
  readonly results: Ids;
}

interface TaskSearch {
  readonly isLoaded: boolean;
  /**
   * Either a list of ids of found cards, or a table by space id that tells which spaces to show
   * entirely.
   */
  readonly results: TaskResults;
  readonly value: string;
}

export interface SearchState {
  /** While its `value` is not empty, boards show only the cards that were found. */
  readonly taskSearch: TaskSearch;
  readonly projectSearch: Search;
  readonly userSearch: Search & { readonly error: ActionResult | null };
}

declare module "@/store/rootState" {
  interface RootState {
    readonly Search: SearchState;
  }
}

const initialState: SearchState = {
  taskSearch: { isLoaded: true, results: Table(), value: "" },
  projectSearch: { isLoaded: false, results: [] },
  userSearch: { isLoaded: true, results: [], error: null },
};

const clearedSearch: Search = { isLoaded: false, results: [] };

export const searchReducer = createReducer(initialState, (on) => {
  // Merges `changes` into one search, so fields that are not mentioned keep their values and the
  // other two searches stay the same objects.
  const put = <Name extends keyof SearchState>(
    state: SearchState,
    name: Name,
    changes: Partial<SearchState[Name]>,
  ): SearchState => ({ ...state, [name]: { ...state[name], ...changes } });
  const loaded = (results: Ids): Search => ({ isLoaded: true, results });

  on(searchActions.searchTasks, (state, { searchString }) =>
    put(state, "taskSearch", { value: searchString }),
  );
  // Leaves `value` alone, because the workflow clears the results just after `searchTasks` has
  // stored the new text.
  on(searchActions.searchTasksClear, (state) =>
    put(state, "taskSearch", { isLoaded: false, results: Table() }),
  );
  on(searchActions.searchTasksSuccess, (state, { actionResult }) =>
    put(state, "taskSearch", { isLoaded: true, results: actionResult.data.results }),
  );
  on(searchActions.searchTasksShowEntireProject, (state, { projectId, isShown }) => {
    const { results } = state.taskSearch;
    // A list of found cards has no place for a flag per space, so the state stays unchanged while
    // such a list is stored.
    if (!Table.isMap(results)) return state;
    const spaces = results.set(projectId, { isEntireProjectShown: isShown });
    return put(state, "taskSearch", { results: spaces });
  });

  on(searchActions.searchProjectsClear, (state) => put(state, "projectSearch", clearedSearch));
  on(searchActions.searchProjectsSuccess, (state, { actionResult }) =>
    put(state, "projectSearch", loaded(actionResult.data.results)),
  );

  on(searchActions.searchUsers, (state) => put(state, "userSearch", { isLoaded: false }));
  on(searchActions.searchUsersClear, (state) => put(state, "userSearch", clearedSearch));
  on(searchActions.searchUsersSuccess, (state, { actionResult }) =>
    put(state, "userSearch", loaded(actionResult.data.results)),
  );
  on(searchActions.searchUsersFailure, (state, { actionResult }) =>
    put(state, "userSearch", { isLoaded: true, error: actionResult }),
  );
});
