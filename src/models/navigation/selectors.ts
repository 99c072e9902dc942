/*
 * Reads the navigation domain from the root state. Apart from `selectDomain`, the exported
 * selectors are built by `createFieldSelector` and return the stored value itself, so they need no
 * cache.
 */
import type { RootState } from "@/store/rootState";
import type { NavigationModelState } from "./reducer";

const selectDomain = (state: RootState): NavigationModelState => state.NavigationModel;

/**
 * The type parameter ties the result to the field: "currentScene" gives `RouteName | null`, and a
 * name that is not in the state does not compile.
 */
const createFieldSelector =
  <Name extends keyof NavigationModelState>(name: Name) =>
  (state: RootState): NavigationModelState[Name] =>
    selectDomain(state)[name];

export const navigationSelectors = {
  selectDomain,
  selectCurrentScene: createFieldSelector("currentScene"),
  selectCurrentProjectId: createFieldSelector("currentProjectId"),
  selectCurrentConversationId: createFieldSelector("currentConversationId"),
  selectIsDrawerNavigationOpened: createFieldSelector("isDrawerNavigationOpened"),
  selectIsCardMoreOptionsActionSheetOpened: createFieldSelector(
    "isCardMoreOptionsActionSheetOpened",
  ),
  selectIsNavigationStateLoaded: createFieldSelector("isNavigationStateLoaded"),
};
