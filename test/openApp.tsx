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

/** Opens the app over a store of its own, without workflows, which records its actions. */
export async function openApp() {
  const actions: AnyAction[] = [];
  const recordingReducer: typeof domainReducers.App = (state, action) => {
    actions.push(action);
    return domainReducers.App(state, action);
  };
  const store = createStore({ ...domainReducers, App: recordingReducer }, function* () {});
  // Some news reaches the views late, between the steps of a test.
  const subscribe = (listener: () => void) =>
    store.subscribe(() => (isInTurn ? listener() : act(listener)));
  const { unmount } = render(
    <StoreProvider store={{ ...store, subscribe }}>
      <OverlayHost>
        <App />
      </OverlayHost>
    </StoreProvider>,
  );
  // Meanwhile the saved state is read.
  await turn(() => new Promise(setImmediate));
  /** Lets the views learn of several things at once, as they do in the app. */
  const tell = (...news: readonly AnyAction[]) =>
    takeTurn(() =>
      store.dispatch({ ...batchActions(news), meta: { batch: true, isBatchDisabled: true } }),
    );
  return { store, actions, tell, close: unmount };
}

/** Takes steps in one turn of the event loop. */
export const takeTurn = (...steps: (() => void)[]) =>
  turn(async () => {
    steps.forEach((step) => step());
    // The side menu starts to move, and some timers later tells the navigator of it.
    for (let round = 0; round < 5; round++) await new Promise((resolve) => setTimeout(resolve));
  });

/** Until the turn is over, React draws all that changes. Another `act` would end it too early. */
let isInTurn = false;

async function turn(step: () => Promise<void>) {
  isInTurn = true;
  try {
    await act(step);
  } finally {
    isInTurn = false;
  }
}

/** The screens of the open stack, each with what it was given: "projectLoader project:p1". */
export function openStack(
  { routes, index }: NavigationState = NavigationService.getNavigationState() ?? { routes: [] },
): string {
  const inner = routes[index ?? 0]?.state;
  return inner
    ? openStack(inner)
    : routes.map(({ name, params }) => [name, ...Object.values(params ?? {})].join(":")).join(" ");
}

type DrawerState = ReturnType<DrawerNavigationProp<Record<string, undefined>>["getState"]>;

/** Whether the side menu is open; only where a person is signed in there is one. */
export function isMenuOpen(): boolean {
  const [, mainFlow] = NavigationService.getNavigationState()?.routes ?? [];
  return getDrawerStatusFromState(mainFlow?.state as DrawerState) === "open";
}
