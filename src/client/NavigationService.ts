import type { AnyParams, ParamsOf, ScreenName } from "./routes";

/** Open routes of a navigator. `index` is the active route, by default the last one. */
export interface NavigationState {
  readonly index?: number;
  readonly routes: readonly {
    readonly name: string;
    readonly key?: string;
    readonly params?: object | undefined;
    readonly state?: NavigationState;
  }[];
}

export interface NavigationAction {
  readonly type: string;
  readonly payload?: object;
}

type Route = NavigationState["routes"][number];

interface Navigator {
  readonly dispatch: (action: NavigationAction) => void;
  readonly getState: () => NavigationState | undefined;
  readonly isReady: () => boolean;
  readonly addListener: (event: "ready", listener: () => void) => void;
}

interface CurrentRoute {
  readonly routeName: ScreenName;
  readonly key: string | undefined;
  readonly params: AnyParams | undefined;
}

/** Makes the `params` argument optional for routes that don't require any. */
type ParamsArgument<Name extends ScreenName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

type RouteWithParams = {
  readonly [Name in ScreenName]: undefined extends ParamsOf<Name>
    ? { readonly routeName: Name; readonly params?: ParamsOf<Name> }
    : { readonly routeName: Name; readonly params: ParamsOf<Name> };
}[ScreenName];

/** Opens and closes screens, and returns the current route. */
export class NavigationService {
  private navigator: Navigator | undefined;
  private pendingActions: readonly NavigationAction[] = [];

  /** Sets the navigator that executes all actions. Without an argument, keeps the previous one. */
  readonly setTopLevelNavigator = (navigator?: Navigator | null) => {
    if (!navigator) return;
    this.navigator = navigator;
    navigator.addListener("ready", () => {
      const actions = this.pendingActions;
      this.pendingActions = [];
      actions.forEach(this.dispatch);
    });
  };

  /** Runs an action once the navigator is ready. Screens may redirect the user even before that. */
  readonly dispatch = (action: NavigationAction) => {
    if (this.navigator?.isReady()) this.navigator.dispatch(action);
    else this.pendingActions = [...this.pendingActions, action];
  };

  /** Goes back to the route if it is already in the stack. Otherwise opens it on top. */
  readonly navigate = <Name extends ScreenName>(name: Name, ...[params]: ParamsArgument<Name>) =>
    this.dispatch({ type: "NAVIGATE", payload: { name, params, pop: true } });

  readonly replace = <Name extends ScreenName>(name: Name, ...[params]: ParamsArgument<Name>) =>
    this.dispatch({ type: "REPLACE", payload: { name, params } });

  /** Replaces the whole stack with this route. */
  readonly reset = <Name extends ScreenName>(name: Name, ...[params]: ParamsArgument<Name>) =>
    this.resetStack([{ name, params }]);

  /** Replaces the whole stack with the routes up to `index`, and ignores the routes after it. */
  readonly resetAdvanced = (routes: readonly RouteWithParams[], index = 0) =>
    this.resetStack(
      routes.slice(0, index + 1).map(({ routeName, params }) => ({ name: routeName, params })),
    );

  readonly pop = (count = 1) => this.dispatch({ type: "POP", payload: { count } });
  readonly onToggleDrawer = () => this.dispatch({ type: "TOGGLE_DRAWER" });
  readonly onCloseDrawer = () => this.dispatch({ type: "CLOSE_DRAWER" });

  readonly getNavigationState = (state?: NavigationState) => state ?? this.navigator?.getState();

  /** Returns the route of the current screen, or null if no screen is open yet. */
  readonly getCurrentRoute = (state?: NavigationState): CurrentRoute | null => {
    const whole = this.getNavigationState(state);
    const route = whole && findInnermostRoute(whole);
    if (!route) return null;
    const { name, key, params } = route;
    // The innermost active route is always a screen.
    return { routeName: name as ScreenName, key, params };
  };

  readonly getCurrentRouteName = (state?: NavigationState) =>
    this.getCurrentRoute(state)?.routeName ?? null;

  private resetStack(routes: readonly object[]) {
    this.dispatch({ type: "RESET", payload: { index: routes.length - 1, routes } });
  }
}

const findInnermostRoute = ({
  routes,
  index = routes.length - 1,
}: NavigationState): Route | undefined =>
  routes[index]?.state ? findInnermostRoute(routes[index].state) : routes[index];
