import { createContext, useContext, useState, type ReactNode } from "react";
import { Provider, useSelector as useShownState } from "react-redux";
import type { RootStore } from "./createStore";
import type { RootState } from "./rootState";

// Subscribers learn of a change 100 ms late. Until then all open views keep to the state that they
// were last told of: else one that is redrawn for another reason would show the new beside the old.
// A view that opens starts from the newest state, and the others follow before anything is painted.

interface ViewStore extends RootStore {
  readonly showNewestState: () => void;
}

function createViewStore(store: RootStore): ViewStore {
  let shown = store.getState();
  const listeners = new Set<() => void>();
  return {
    ...store,
    getState: () => shown,
    subscribe(listener) {
      const redraw = () => {
        shown = store.getState();
        listener();
      };
      const unsubscribe = store.subscribe(redraw);
      listeners.add(redraw);
      return () => {
        unsubscribe();
        listeners.delete(redraw);
      };
    },
    showNewestState() {
      if (shown === store.getState()) return;
      shown = store.getState();
      // A view is being drawn at this moment, so the others have to wait until it is done.
      queueMicrotask(() => listeners.forEach((redraw) => redraw()));
    },
  };
}

const StoreContext = createContext<{ store: RootStore; viewStore: ViewStore } | null>(null);

export function StoreProvider({ store, children }: { store: RootStore; children: ReactNode }) {
  const [context] = useState(() => ({ store, viewStore: createViewStore(store) }));
  return (
    <StoreContext value={context}>
      <Provider store={context.viewStore}>{children}</Provider>
    </StoreContext>
  );
}

function useStoreContext() {
  const context = useContext(StoreContext);
  if (!context) throw new Error("There is no StoreProvider around this view");
  return context;
}

/** Reads the state through a selector, and redraws the view when the result changes. */
export function useSelector<Result>(selector: (state: RootState) => Result): Result {
  const { viewStore } = useStoreContext();
  useState(viewStore.showNewestState); // only as the view opens
  return useShownState(selector);
}

export const useDispatch = () => useStoreContext().store.dispatch;

/** For what a view must know at this very moment, such as whether a tap has already been dealt with. */
export const useStore = () => useStoreContext().store;
