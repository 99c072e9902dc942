import { getDrawerStatusFromState, type DrawerNavigationProp } from "@react-navigation/drawer";
import { act, render } from "@testing-library/react-native";
import type { NavigationState } from "@/client/NavigationService";
import { NavigationService } from "@/client/serviceContainer";
import { App } from "@/components/app/App";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { batchActions } from "@/store/batchActions";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";

/** Renders the app with its own store. The store records all actions, and runs no workflows. */
export async function renderApp() {
  const actions: AnyAction[] = [];
  const recordingReducer: typeof domainReducers.App = (state, action) => {
    actions.push(action);
    return domainReducers.App(state, action);
  };
  const store = createStore({ ...domainReducers, App: recordingReducer }, function* () {});
  // The store may notify views late, between two steps of a test. React then needs `act`.
  const subscribe = (listener: () => void) =>
    store.subscribe(() => (isActRunning ? listener() : act(listener)));
  const { unmount } = render(
    <StoreProvider store={{ ...store, subscribe }}>
      <OverlayHost>
        <App />
      </OverlayHost>
    </StoreProvider>,
  );
  // Wait until the saved navigation state has been read.
  await runInAct(() => new Promise(setImmediate));
  /** Dispatches several actions together, so that the views render only once, as in the app. */
  const dispatchTogether = (...newActions: readonly AnyAction[]) =>
    runSteps(() =>
      store.dispatch({ ...batchActions(newActions), meta: { batch: true, isBatchDisabled: true } }),
    );
  return { store, actions, tell: dispatchTogether, close: unmount };
}

/** Runs the steps within one `act`, and waits until the navigator has handled them. */
export const runSteps = (...steps: (() => void)[]) =>
  runInAct(async () => {
    steps.forEach((step) => step());
    // Wait for several timers, because the side menu reports its new state to the navigator late.
    for (let round = 0; round < 5; round++) await new Promise((resolve) => setTimeout(resolve));
  });

/** Whether an `act` is already running. A nested `act` would end it too early. */
let isActRunning = false;

async function runInAct(step: () => Promise<void>) {
  isActRunning = true;
  try {
    await act(step);
  } finally {
    isActRunning = false;
  }
}

/** Returns the screens of the visible stack with their parameters: "projectLoader project:p1". */
export function getOpenStack(
  { routes, index }: NavigationState = NavigationService.getNavigationState() ?? { routes: [] },
): string {
  const inner = routes[index ?? 0]?.state;
  return inner
    ? getOpenStack(inner)
    : routes.map(({ name, params }) => [name, ...Object.values(params ?? {})].join(":")).join(" ");
}

type DrawerState = ReturnType<DrawerNavigationProp<Record<string, undefined>>["getState"]>;

/** Whether the side menu is open. It exists only while a user is signed in. */
export function isMenuOpen(): boolean {
  const [, mainFlow] = NavigationService.getNavigationState()?.routes ?? [];
  return getDrawerStatusFromState(mainFlow?.state as DrawerState) === "open";
}
