/*
 * Gives access to the separate searches for cards, spaces and users, each with its own results and
 * loading flag. All selectors go through searchDomain, so the key of this state is named in one
 * place.
 */
import type { RootState } from "@/store/rootState";
import type { SearchState } from "./reducer";

const searchDomain = (state: RootState): SearchState => state.Search;
const selectTaskSearch = (state: RootState) => searchDomain(state).taskSearch;
const selectProjectSearch = (state: RootState) => searchDomain(state).projectSearch;
const selectUserSearch = (state: RootState) => searchDomain(state).userSearch;

export const searchDomainSelectors = {
  searchDomain,
  selectTaskSearch,
  selectTaskSearchResults: (state: RootState) => selectTaskSearch(state).results,
  selectIsTaskSearchLoaded: (state: RootState) => selectTaskSearch(state).isLoaded,
  selectTaskSearchValue: (state: RootState) => selectTaskSearch(state).value,
  // Depends only on the search text, so it stays true after results have arrived, until the text
  // is empty again.
  selectIsSearchingTasks: (state: RootState) => selectTaskSearch(state).value !== "",
  selectProjectSearch,
  selectProjectSearchResults: (state: RootState) => selectProjectSearch(state).results,
  selectIsProjectSearchLoaded: (state: RootState) => selectProjectSearch(state).isLoaded,
  selectUserSearch,
  selectUsersSearchResults: (state: RootState) => selectUserSearch(state).results,
  selectIsUserSearchLoaded: (state: RootState) => selectUserSearch(state).isLoaded,
};
