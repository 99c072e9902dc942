import type { RouteName } from "@/client/routes";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { navigationActions as actions } from "./actions";

/** Where the person is. An id is null until the first route with one is open. */
export interface NavigationModelState {
  /** The route that was last navigated to by name: going back does not change it. */
  readonly currentScene: RouteName | null;
  readonly currentProjectId: string | null | undefined;
  readonly currentConversationId: string | null | undefined;
  readonly isDrawerNavigationOpened: boolean;
  readonly isCardMoreOptionsActionSheetOpened: boolean;
  /** The saved navigation state has been read. */
  readonly isNavigationStateLoaded: boolean;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly NavigationModel: NavigationModelState;
  }
}

const initialState: NavigationModelState = {
  currentScene: null,
  currentProjectId: null,
  currentConversationId: null,
  isDrawerNavigationOpened: false,
  isCardMoreOptionsActionSheetOpened: false,
  isNavigationStateLoaded: false,
};

/** Neither signing out nor another workspace resets this. */
export const navigationReducer = createReducer(initialState, (on) => {
  on(actions.onChangeCurrentScene, (state, { scene }) => change(state, { currentScene: scene }));
  on(actions.onChangeCurrentProjectId, (state, { projectId }) =>
    change(state, { currentProjectId: projectId }),
  );
  on(actions.onChangeCurrentConversationId, (state, { conversationId }) =>
    change(state, { currentConversationId: conversationId }),
  );
  on(actions.onSetIsDrawerNavigationOpened, (state, { isOpened }) =>
    change(state, { isDrawerNavigationOpened: isOpened }),
  );
  on(actions.onSetIsCardMoreOptionsActionSheetOpened, (state, { isOpened }) =>
    change(state, { isCardMoreOptionsActionSheetOpened: isOpened }),
  );
  on(actions.onSetIsNavigationStateLoaded, (state, { isLoaded }) =>
    change(state, { isNavigationStateLoaded: isLoaded }),
  );
});
