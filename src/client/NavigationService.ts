import type { AnyParams, ParamsOf, ScreenName } from "./routes";

/** A navigator's open places, each perhaps a navigator itself. A stack shows its last one. */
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

interface OpenRoute {
  readonly routeName: ScreenName;
  readonly key: string | undefined;
  readonly params: AnyParams | undefined;
}

/** A route that is given nothing may go without params. */
type GivenParams<Name extends ScreenName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

type Target = {
  readonly [Name in ScreenName]: undefined extends ParamsOf<Name>
    ? { readonly routeName: Name; readonly params?: ParamsOf<Name> }
    : { readonly routeName: Name; readonly params: ParamsOf<Name> };
}[ScreenName];

/** Moves the person from screen to screen, and tells where they are. */
export class NavigationService {
  private navigator: Navigator | undefined;
  private waiting: readonly NavigationAction[] = [];

  /** The one known before stays when a navigator goes away. */
  readonly setTopLevelNavigator = (navigator?: Navigator | null) => {
    if (!navigator) return;
    this.navigator = navigator;
    navigator.addListener("ready", () => {
      const actions = this.waiting;
      this.waiting = [];
      actions.forEach(this.dispatch);
    });
  };

  /** Screens send a person on as they open, which may be before the navigator listens. */
  readonly dispatch = (action: NavigationAction) => {
    if (this.navigator?.isReady()) this.navigator.dispatch(action);
    else this.waiting = [...this.waiting, action];
  };

  /** Returns to the route if it is in the stack, and otherwise puts it on top. */
  readonly navigate = <Name extends ScreenName>(name: Name, ...[params]: GivenParams<Name>) =>
    this.dispatch({ type: "NAVIGATE", payload: { name, params, pop: true } });

  /** Puts the route in the place of the open one. */
  readonly replace = <Name extends ScreenName>(name: Name, ...[params]: GivenParams<Name>) =>
    this.dispatch({ type: "REPLACE", payload: { name, params } });

  /** Makes the route the only one of the stack. */
  readonly reset = <Name extends ScreenName>(name: Name, ...[params]: GivenParams<Name>) =>
    this.resetStack([{ name, params }]);

  /** Makes a new stack of the routes up to `index`, which is the one that is shown. */
  readonly resetAdvanced = (routes: readonly Target[], index = 0) =>
    this.resetStack(
      routes.slice(0, index + 1).map(({ routeName, params }) => ({ name: routeName, params })),
    );

  readonly pop = (count = 1) => this.dispatch({ type: "POP", payload: { count } });
  readonly onToggleDrawer = () => this.dispatch({ type: "TOGGLE_DRAWER" });
  readonly onCloseDrawer = () => this.dispatch({ type: "CLOSE_DRAWER" });

  readonly getNavigationState = (state?: NavigationState) => state ?? this.navigator?.getState();

  /** The innermost open route; null before there is any. */
  readonly getCurrentRoute = (state?: NavigationState): OpenRoute | null => {
    const whole = this.getNavigationState(state);
    const route = whole && findOpenRoute(whole);
    if (!route) return null;
    const { name, key, params } = route;
    // The navigators know no other names.
    return { routeName: name as ScreenName, key, params };
  };

  readonly getCurrentRouteName = (state?: NavigationState) =>
    this.getCurrentRoute(state)?.routeName ?? null;

  private resetStack(routes: readonly object[]) {
    this.dispatch({ type: "RESET", payload: { index: routes.length - 1, routes } });
  }
}

const findOpenRoute = ({
  routes,
  index = routes.length - 1,
}: NavigationState): Route | undefined =>
  routes[index]?.state ? findOpenRoute(routes[index].state) : routes[index];
