import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { appActions, onSignOutSuccess, QuickSwitcherState } from "./actions";

export interface AppState {
  /** Whether the first load after a start or reload has finished, successfully or not. */
  readonly hasLoaded: boolean;
  readonly hasError: boolean;
  /** Whether the outbox waits for the connection, because a queued write got no response. */
  readonly isConnectionLost: boolean;
  readonly openedCardDetailsModalId: string | null;
  readonly quickSwitcherState: QuickSwitcherState;
  readonly isWorkspaceModalOpen: boolean;
  readonly isUserIdle: boolean;
  readonly isPageVisible: boolean;
  readonly doUserWantToUseNotSupportedBrowser: boolean;
  readonly isWorkspacesPanelVisible: boolean;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly App: AppState;
  }
}

const initialState: AppState = {
  hasLoaded: false,
  hasError: false,
  isConnectionLost: false,
  openedCardDetailsModalId: null,
  quickSwitcherState: QuickSwitcherState.CLOSED,
  isWorkspaceModalOpen: false,
  isUserIdle: false,
  isPageVisible: true,
  doUserWantToUseNotSupportedBrowser: false,
  isWorkspacesPanelVisible: true,
};

export const appReducer = createReducer(initialState, (on) => {
  on(appActions.onInit, (state) => change(state, { hasLoaded: false }));
  on(appActions.onInitSuccess, (state) => change(state, { hasLoaded: true }));
  on(appActions.onInitFailure, (state) => change(state, { hasLoaded: true, hasError: true }));
  on(appActions.onSetAppHasLoaded, (state, { payload }) => change(state, payload));
  on(appActions.onSetIsConnectionLost, (state, { payload }) => change(state, payload));
  on(onSignOutSuccess, (state) =>
    change(state, { hasLoaded: true, isConnectionLost: false, openedCardDetailsModalId: null }),
  );

  on(appActions.onSetOpenedCardDetailsModalId, (state, { payload }) =>
    change(state, { openedCardDetailsModalId: payload.cardId }),
  );
  on(appActions.onSetQuickSwitcherState, (state, { payload }) =>
    change(state, { quickSwitcherState: payload.switcherState }),
  );
  on(appActions.onSetIsWorkspaceModalOpen, (state, { payload }) =>
    change(state, { isWorkspaceModalOpen: payload.isOpened }),
  );
  on(appActions.onSetIsUserIdle, (state, { payload }) =>
    change(state, { isUserIdle: payload.isIdle }),
  );
  on(appActions.onSetIsPageVisible, (state, { payload }) =>
    change(state, { isPageVisible: payload.isVisible }),
  );
  on(appActions.onSetIsWorkspacesPanelVisible, (state, { payload }) => change(state, payload));
  on(appActions.onSetDoUserWantToUseNotSupportedBrowser, (state, { payload }) =>
    change(state, { doUserWantToUseNotSupportedBrowser: payload.decision }),
  );
});
