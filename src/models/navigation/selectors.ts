import type { RootState } from "@/store/rootState";
import type { NavigationModelState } from "./reducer";

const selectDomain = (state: RootState): NavigationModelState => state.NavigationModel;

const selectField =
  <Name extends keyof NavigationModelState>(name: Name) =>
  (state: RootState): NavigationModelState[Name] =>
    selectDomain(state)[name];

export const navigationSelectors = {
  selectDomain,
  selectCurrentScene: selectField("currentScene"),
  selectCurrentProjectId: selectField("currentProjectId"),
  selectCurrentConversationId: selectField("currentConversationId"),
  selectIsDrawerNavigationOpened: selectField("isDrawerNavigationOpened"),
  selectIsCardMoreOptionsActionSheetOpened: selectField("isCardMoreOptionsActionSheetOpened"),
  selectIsNavigationStateLoaded: selectField("isNavigationStateLoaded"),
};
