import { useEffect, useState, type ComponentType } from "react";
import type { NavigationState } from "@/client/NavigationService";
import { reportError } from "@/client/reportError";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { navigationActions } from "@/models/navigation/actions";
import { onBackRequest } from "@/platform/backRequests";
import { ignoreSecondPress } from "@/platform/secondPress";
import { useDispatch } from "@/store/views";
import { AppNavigator, type AppNavigatorProps, type NavigationChange } from "./AppNavigator";
import { createInitialState, type InitialNavigationState } from "./FlowRouter";
import { isProjectOrConversationOpen } from "./isProjectOrConversationOpen";
import { createNavigationStoreSync } from "./navigationStoreSync";
import { loadNavigationState, saveNavigationState } from "./savedNavigationState";

export const AppNavigationContainer = withNavigationPersistence(AppNavigator);

/** Reopens the last screens when the app starts. Saves each state, and copies it to the store. */
function withNavigationPersistence(Navigator: ComponentType<AppNavigatorProps>) {
  return function PersistentNavigator() {
    const dispatch = useDispatch();
    const [initialState, setInitialState] = useState<InitialNavigationState | null>(null);
    const [syncStore] = useState(() => createNavigationStoreSync(dispatch));

    useEffect(() => {
      const load = async () => {
        const saved = await loadNavigationState();
        if (saved) {
          // The navigator does not report its initial state, so copy it to the store here.
          const name = NavigationService.getCurrentRouteName(saved);
          syncStore([{ action: { type: "NAVIGATE", payload: { name } }, state: saved }]);
        }
        dispatch(navigationActions.onSetIsNavigationStateLoaded(true));
        return saved;
      };
      void load()
        .catch(reportError)
        .then((saved) => setInitialState(saved ?? createInitialState([{ name: Routes.SIGN_IN }])));
    }, [dispatch, syncStore]);

    useEffect(() => {
      // Listen after the navigator does: the last listener runs first, before the screen changes.
      if (!initialState) return;
      return onBackRequest(() => {
        if (isProjectOrConversationOpen()) {
          dispatch(navigationActions.onSetIsNavigationStateLoaded(false));
        }
        return false;
      });
    }, [dispatch, initialState]);

    const onNavigationStateChange = (
      state: NavigationState,
      changes: readonly NavigationChange[],
    ) => {
      ignoreSecondPress();
      void saveNavigationState(state);
      syncStore(changes);
      if (changes.some(isBackNavigation) && isOnlyLoaderOpen(state)) {
        // If only the loader screen is left, open a new one, which then opens the first space.
        NavigationService.reset(Routes.PROJECT_LOADER);
      }
    };

    return (
      initialState && (
        <Navigator initialState={initialState} onNavigationStateChange={onNavigationStateChange} />
      )
    );
  };
}

/** Whether the user went back: with the arrow in the header (POP), or in another way. */
const isBackNavigation = ({ action }: NavigationChange) =>
  action.type === "POP" || action.type === "GO_BACK";

function isOnlyLoaderOpen({ routes }: NavigationState) {
  const [, mainFlow] = routes;
  const stack = mainFlow?.state?.routes[0]?.state?.routes ?? [];
  return stack.length === 1 && stack[0]?.name === Routes.PROJECT_LOADER;
}
