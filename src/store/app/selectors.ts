import type { RootState } from "@/store/rootState";
import type { AppState } from "./reducer";

const selectAppDomain = (state: RootState): AppState => state.App;

const createAppSelector =
  <Name extends keyof AppState>(name: Name) =>
  (state: RootState): AppState[Name] =>
    selectAppDomain(state)[name];

export const appSelectors = {
  selectAppDomain,
  hasLoaded: createAppSelector("hasLoaded"),
  hasError: createAppSelector("hasError"),
  selectIsConnectionLost: createAppSelector("isConnectionLost"),
  selectIsWorkspacesPanelVisible: createAppSelector("isWorkspacesPanelVisible"),
  selectOpenedCardDetailsModalId: createAppSelector("openedCardDetailsModalId"),
  selectIsUserIdle: createAppSelector("isUserIdle"),
  selectQuickSwitcherState: createAppSelector("quickSwitcherState"),
  selectIsWorkspaceModalOpen: createAppSelector("isWorkspaceModalOpen"),
  selectIsPageVisible: createAppSelector("isPageVisible"),
  selectDoUserWantToUseNotSupportedBrowser: createAppSelector("doUserWantToUseNotSupportedBrowser"),
};
