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
 * The router of a navigator that shows one flow and forgets the other. The flow that is not shown has
 * no navigators that could answer an action. So this answers in their place, and they open where the
 * answer has led.
 */
export function FlowRouter(): Router<FlowState, NavigationAction> {
  const router = TabRouter({ backBehavior: "none" });
  return {
    ...router,
    getStateForAction(state, action) {
      const name = flowOf(action) ?? state.routes[state.index]?.name;
      const flow = state.routes.find((route) => route.name === name);
      const inside = flow && answers[flow.name]?.(flow.state, action);
      if (!inside) return null;
      const routes = state.routes.map(({ key, name }) =>
        key === flow.key ? { key, name, state: inside } : { key, name },
      );
      return { ...router.getStateForRouteFocus(state, flow.key), routes };
    },
  };
}

type AnyState = NavigationState | PartialState<NavigationState>;

/** What becomes of a navigator's state by an action; null if the navigator has no answer to it. */
type Answer = (before: AnyState | undefined, action: NavigationAction) => NavigationState | null;

function answerBy<State extends NavigationState>(
  router: Router<State, NavigationAction>,
  routes: object,
  answerInside: Answer = () => null,
): Answer {
  const options = { routeNames: Object.keys(routes), routeParamList: {}, routeGetIdList: {} };
  return (before, action) => {
    const state = before
      ? router.getRehydratedState(before as PartialState<State>, options)
      : router.getInitialState(options);
    const open = state.routes[state.index];
    const inside = open && answerInside(open.state, action);
    if (inside) {
      const focused = router.getStateForRouteFocus(state, open.key);
      return { ...focused, routes: [{ ...open, state: inside }] };
    }
    const after = router.getStateForAction(state, action, options);
    return after && router.getRehydratedState(after, options);
  };
}

const answers: Readonly<Record<string, Answer>> = {
  [AUTH_FLOW]: answerBy(StackRouter({}), authRoutes),
  [MAIN_FLOW_DRAWER]: answerBy(
    DrawerRouter({}),
    { [MAIN_FLOW_STACK]: null },
    answerBy(StackRouter({}), mainRoutes),
  ),
};

/** The flow to which an action leads; a reset leads to its first route. */
function flowOf({ payload = {} }: NavigationAction) {
  const { name, routes } = payload as { name?: string; routes?: readonly { name: string }[] };
  const target = name ?? routes?.[0]?.name ?? "";
  if (Object.hasOwn(authRoutes, target)) return AUTH_FLOW;
  return Object.hasOwn(mainRoutes, target) ? MAIN_FLOW_DRAWER : undefined;
}

export type StartState = FlowState | PartialState<FlowState>;

/** The state of an app that opens on these routes, the last on top; null if they make no stack. */
export function stateOf(routes: readonly object[]): StartState | null {
  const router = FlowRouter();
  const options = {
    routeNames: [AUTH_FLOW, MAIN_FLOW_DRAWER],
    routeParamList: {},
    routeGetIdList: {},
  };
  const reset = { type: "RESET", payload: { routes } };
  return router.getStateForAction(router.getInitialState(options), reset, options);
}
