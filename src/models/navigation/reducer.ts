import type { RouteName } from "@/client/routes";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { navigationActions as actions } from "./actions";

/** The screen, space and conversation that the user has open. */
export interface NavigationModelState {
  /** Name of the route that was last opened. Going back does not change it. */
  readonly currentScene: RouteName | null;
  readonly currentProjectId: string | null | undefined;
  readonly currentConversationId: string | null | undefined;
  readonly isDrawerNavigationOpened: boolean;
  readonly isCardMoreOptionsActionSheetOpened: boolean;
  /** Whether the saved navigation state was loaded. This app does not read the value. */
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

/** Unlike most domains, keeps its state when the user signs out or switches workspaces. */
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
