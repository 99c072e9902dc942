import {
  createContext,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from "react";
import type { RootStore } from "./createStore";
import type { RootState } from "./rootState";

// Subscribers are notified 100 ms after a change, so that several changes cause one render. Until
// then, all mounted views keep showing the previous state. Otherwise, a view that re-renders for
// another reason would show new data next to the old data of other views. A view that mounts shows
// the newest state. All other views then update before the next paint.

interface ViewContext {
  readonly store: RootStore;
  readonly shownState: ShownState;
  /** Notifies the views in this context of changes, but only while these views are visible. */
  readonly notifier: Notifier;
}

const StoreContext = createContext<ViewContext | null>(null);
const HiddenContext = createContext(false);

export function StoreProvider({ store, children }: { store: RootStore; children: ReactNode }) {
  const [context] = useState<ViewContext>(() => {
    const shownState = createShownState(store);
    return { store, shownState, notifier: shownState.notifier };
  });
  useLayoutEffect(() => {
    const { updateAllViews } = context.shownState;
    updateAllViews(); // shows changes that were dispatched while the views mounted
    return store.subscribe(updateAllViews);
  }, [context, store]);
  return <StoreContext value={context}>{children}</StoreContext>;
}

/**
 * Keeps hidden views from reading the state. They update when they become visible, before the first
 * paint. Use `useSelectorEvenIfHidden` if a hidden view must react to a change immediately.
 */
export function PauseWhileHidden({
  isHidden,
  children,
}: {
  isHidden: boolean;
  children: ReactNode;
}) {
  const parentContext = useStoreContext();
  const [notifier] = useState(createNotifier);
  const context = useMemo(() => ({ ...parentContext, notifier }), [parentContext, notifier]);
  useLayoutEffect(() => {
    if (isHidden) return;
    parentContext.shownState.showNewest();
    notifier.notify();
    return parentContext.notifier.subscribe(notifier.notify);
  }, [isHidden, parentContext, notifier]);
  return (
    <HiddenContext value={isHidden}>
      <StoreContext value={context}>{children}</StoreContext>
    </HiddenContext>
  );
}

/** Whether the calling view is hidden. Use this to stop animations. */
export const useIsHidden = () => useContext(HiddenContext);

/** Reads the state through a selector, and renders the view again when the result changes. */
export function useSelector<Result>(selector: (state: RootState) => Result): Result {
  return useSelectorWithNotifier(selector, useStoreContext().notifier);
}

/** Like `useSelector`, but also updates hidden views, for example to open the sign-in page. */
export function useSelectorEvenIfHidden<Result>(selector: (state: RootState) => Result): Result {
  return useSelectorWithNotifier(selector, useStoreContext().shownState.notifier);
}

export const useDispatch = () => useStoreContext().store.dispatch;

/** Returns the store, for reading the newest state in an event handler. */
export const useStore = () => useStoreContext().store;

function useStoreContext() {
  const context = useContext(StoreContext);
  if (!context) throw new Error("There is no StoreProvider around this view");
  return context;
}

function useSelectorWithNotifier<Result>(
  selector: (state: RootState) => Result,
  { subscribe }: Notifier,
) {
  const { shownState } = useStoreContext();
  useState(shownState.showNewest); // only on mount: show the newest state
  const read = useMemo(() => {
    let latest: { readonly state: RootState; readonly result: Result } | undefined;
    return () => {
      const state = shownState.get();
      // Cache the result: a selector with a new array on each call would cause endless renders.
      if (latest?.state !== state) latest = { state, result: selector(state) };
      return latest.result;
    };
  }, [shownState, selector]);
  return useSyncExternalStore(subscribe, read);
}

type ShownState = ReturnType<typeof createShownState>;
type Notifier = ReturnType<typeof createNotifier>;

/** Holds the state that all mounted views show. It may be up to 100 ms old. */
function createShownState(store: RootStore) {
  let state = store.getState();
  const notifier = createNotifier();
  const catchUp = (notify: () => void) => {
    // Skip notifications without a change. When the app starts, these are 60 of 64 notifications.
    if (state === store.getState()) return;
    state = store.getState();
    notify();
  };
  return {
    notifier,
    get: () => state,
    updateAllViews: () => catchUp(notifier.notify),
    /** Shows the newest state in the view that is rendering. Other views update afterwards. */
    showNewest: () => catchUp(() => queueMicrotask(notifier.notify)),
  };
}

function createNotifier() {
  const listeners = new Set<() => void>();
  return {
    notify: () => listeners.forEach((listener) => listener()),
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
