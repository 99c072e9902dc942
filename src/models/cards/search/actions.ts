import type { Map as Table } from "immutable";
import { defineFlatActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import type { ActionResult } from "@/store/results/actionResult";

/**
 * Ids of the cards that were found. If the search text is empty, a table by space id instead. It
 * tells the web client whether to show all cards of a space.
 */
export type TaskResults = Ids | Table<string, { readonly isEntireProjectShown: boolean }>;

const result = (actionResult: ActionResult) => ({ actionResult });
const createSearchResultPayload = (actionResult: ActionResult<{ readonly results: Ids }>) => ({
  actionResult,
});

/** Actions for searching in data that is already in the store. */
export const searchActions = defineFlatActions("Search", {
  searchTasks: (
    searchString: string,
    projectId?: string | null,
    searchInArchivedProject?: boolean,
    searchInCompletedTasks?: boolean,
    searchInMyTasks?: boolean,
  ) => ({
    searchString,
    projectId,
    searchInArchivedProject,
    searchInCompletedTasks,
    searchInMyTasks,
  }),
  searchTasksSuccess: (actionResult: ActionResult<{ readonly results: TaskResults }>) => ({
    actionResult,
  }),
  searchTasksFailure: result,
  searchTasksClear: () => undefined,
  searchTasksShowEntireProject: (projectId: string, isShown: boolean) => ({ projectId, isShown }),

  searchProjects: (searchString: string, projectId?: string | null) => ({
    searchString,
    projectId,
  }),
  searchProjectsSuccess: createSearchResultPayload,
  searchProjectsFailure: result,
  searchProjectsClear: () => undefined,
  searchProjectsAndTasks: (searchString: string, projectId?: string | null) => ({
    searchString,
    projectId,
  }),

  searchUsers: (searchString: string) => ({ searchString }),
  searchUsersSuccess: createSearchResultPayload,
  searchUsersFailure: result,
  searchUsersClear: () => undefined,
});
