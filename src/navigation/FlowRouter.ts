import { Routes } from "@/client/routes";
import {
  DrawerRouter,
  StackRouter,
  TabRouter,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Router,
  type TabNavigationState,
} from "@/platform/navigators";
import { authRoutes, mainRoutes } from "./routeTable";

type FlowState = TabNavigationState<ParamListBase>;

const { AUTH_FLOW, MAIN_FLOW_DRAWER, MAIN_FLOW_STACK } = Routes;

/**
 * Router for two groups of screens, called flows: one for signing in, and one for signed-in users.
 * Only the current flow is mounted. If an action opens a screen of the other flow, this router
 * calculates the state with which that flow is then mounted.
 */
export function FlowRouter(): Router<FlowState, NavigationAction> {
  const router = TabRouter({ backBehavior: "none" });
  return {
    ...router,
    getStateForAction(state, action) {
      const name = getTargetFlow(action) ?? state.routes[state.index]?.name;
      const flow = state.routes.find((route) => route.name === name);
      const flowState = flow && stateCalculators[flow.name]?.(flow.state, action);
      if (!flowState) return null;
      const routes = state.routes.map(({ key, name }) =>
        key === flow.key ? { key, name, state: flowState } : { key, name },
      );
      return { ...router.getStateForRouteFocus(state, flow.key), routes };
    },
  };
}

type AnyNavigationState = NavigationState | PartialState<NavigationState>;

/** Returns a navigator's state after an action, or null if it does not support the action. */
type GetStateAfterAction = (
  before: AnyNavigationState | undefined,
  action: NavigationAction,
) => NavigationState | null;

function createStateCalculator<State extends NavigationState>(
  router: Router<State, NavigationAction>,
  routes: object,
  getNestedState: GetStateAfterAction = () => null,
): GetStateAfterAction {
  const options = { routeNames: Object.keys(routes), routeParamList: {}, routeGetIdList: {} };
  return (before, action) => {
    const state = before
      ? router.getRehydratedState(before as PartialState<State>, options)
      : router.getInitialState(options);
    const currentRoute = state.routes[state.index];
    const nestedState = currentRoute && getNestedState(currentRoute.state, action);
    if (nestedState) {
      const focused = router.getStateForRouteFocus(state, currentRoute.key);
      return { ...focused, routes: [{ ...currentRoute, state: nestedState }] };
    }
    const after = router.getStateForAction(state, action, options);
    return after && router.getRehydratedState(after, options);
  };
}

const stateCalculators: Readonly<Record<string, GetStateAfterAction>> = {
  [AUTH_FLOW]: createStateCalculator(StackRouter({}), authRoutes),
  [MAIN_FLOW_DRAWER]: createStateCalculator(
    DrawerRouter({}),
    { [MAIN_FLOW_STACK]: null },
    createStateCalculator(StackRouter({}), mainRoutes),
  ),
};

/** Returns the flow that an action leads to. For a reset, the first of its routes counts. */
function getTargetFlow({ payload = {} }: NavigationAction) {
  const { name, routes } = payload as { name?: string; routes?: readonly { name: string }[] };
  const target = name ?? routes?.[0]?.name ?? "";
  if (Object.hasOwn(authRoutes, target)) return AUTH_FLOW;
  return Object.hasOwn(mainRoutes, target) ? MAIN_FLOW_DRAWER : undefined;
}

export type InitialNavigationState = FlowState | PartialState<FlowState>;

/** Returns the state with these routes open, or null if they can't be open together. */
export function createInitialState(routes: readonly object[]): InitialNavigationState | null {
  const router = FlowRouter();
  const options = {
    routeNames: [AUTH_FLOW, MAIN_FLOW_DRAWER],
    routeParamList: {},
    routeGetIdList: {},
  };
  const reset = { type: "RESET", payload: { routes } };
  return router.getStateForAction(router.getInitialState(options), reset, options);
}
