/*
 * Keeps a history of visited routes for each workspace and the id of the route that is open.
 * Adding a route cuts off those after the open one, while setting the active id moves within the
 * history and leaves its entries alone. Cleaning the models or signing out resets everything
 * except the history.
 */
import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { pushUniqToList } from "@/store/lists";
import { routerActions, type VisitedRoute } from "./routerActions";

export interface RouterModelState {
  readonly currentPathname: string | null;
  readonly previousPathname: string | null;
  /** Visited routes by workspace, from the oldest to the newest. */
  readonly appHistoryStack: Table<string, readonly VisitedRoute[]>;
  /** Id of the visited route that is currently open. */
  readonly activeRouteId: string | null;
}

/**
 * Merges this domain into the type of the root state, so that code can read `state.RouterModel`
 * with its type.
 */
declare module "@/store/rootState" {
  interface RootState {
    readonly RouterModel: RouterModelState;
  }
}

const initialState: RouterModelState = {
  currentPathname: null,
  previousPathname: null,
  appHistoryStack: Table(),
  activeRouteId: null,
};

const resetExceptHistory = (state: RouterModelState): RouterModelState =>
  change(state, { ...initialState, appHistoryStack: state.appHistoryStack });

export const routerReducer = createReducer(initialState, (on) => {
  on(
    routerActions.onPushRouteToHistoryStack,
    (state, { payload: { organizationId, route } }): RouterModelState => {
      const stack = state.appHistoryStack.get(organizationId, []);
      // This is -1 if no route is open or the open one is not in this workspace's history. The
      // stack then stays whole and the active id does not change, so `onSetActiveRouteId` has to
      // open the new route. This is the case for the first route of a workspace and after a reset.
      const place = stack.findIndex(({ id }) => id === state.activeRouteId);
      const isFound = place >= 0;
      // If the user has gone back, drop the routes that are still ahead, as browsers do.
      const kept = isFound ? stack.slice(0, place + 1) : stack;
      return change(state, {
        appHistoryStack: state.appHistoryStack.set(organizationId, pushUniqToList(kept, route)),
        activeRouteId: isFound ? route.id : state.activeRouteId,
      });
    },
  );
  on(routerActions.onSetActiveRouteId, (state, { payload: { id } }) =>
    change(state, { activeRouteId: id }),
  );

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, resetExceptHistory);
});
