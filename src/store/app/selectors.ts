import type { RootState } from "@/store/rootState";
import type { AppState } from "./reducer";

const selectAppDomain = (state: RootState): AppState => state.App;

const selectField =
  <Name extends keyof AppState>(name: Name) =>
  (state: RootState): AppState[Name] =>
    selectAppDomain(state)[name];

export const appSelectors = {
  selectAppDomain,
  hasLoaded: selectField("hasLoaded"),
  hasError: selectField("hasError"),
  selectIsConnectionLost: selectField("isConnectionLost"),
  selectIsWorkspacesPanelVisible: selectField("isWorkspacesPanelVisible"),
  selectOpenedCardDetailsModalId: selectField("openedCardDetailsModalId"),
  selectIsUserIdle: selectField("isUserIdle"),
  selectQuickSwitcherState: selectField("quickSwitcherState"),
  selectIsWorkspaceModalOpen: selectField("isWorkspaceModalOpen"),
  selectIsPageVisible: selectField("isPageVisible"),
  selectDoUserWantToUseNotSupportedBrowser: selectField("doUserWantToUseNotSupportedBrowser"),
};
