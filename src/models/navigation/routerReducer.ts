import { Map as Table } from "immutable";
import { appActions, onSignOutSuccess } from "@/store/app/actions";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { pushUniqToList } from "@/store/lists";
import { routerActions, type VisitedRoute } from "./routerActions";

export interface RouterModelState {
  readonly currentPathname: string | null;
  readonly previousPathname: string | null;
  /** What was visited in each workspace, the oldest first. */
  readonly appHistoryStack: Table<string, readonly VisitedRoute[]>;
  /** The visited route that is shown. */
  readonly activeRouteId: string | null;
}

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

const keepHistory = (state: RouterModelState): RouterModelState =>
  change(state, { ...initialState, appHistoryStack: state.appHistoryStack });

export const routerReducer = createReducer(initialState, (on) => {
  on(
    routerActions.onPushRouteToHistoryStack,
    (state, { payload: { organizationId, route } }): RouterModelState => {
      const stack = state.appHistoryStack.get(organizationId, []);
      const place = stack.findIndex(({ id }) => id === state.activeRouteId);
      const isFound = place >= 0;
      // Whoever went back and then elsewhere can't go forward again.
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

  for (const reset of [appActions.onCleanModels, onSignOutSuccess]) on(reset, keepHistory);
});
