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

// Subscribers learn of a change 100 ms late. Until then all open views keep to the state that they
// were last told of: else one that is redrawn for another reason would show the new beside the old.
// A view that opens starts from the newest state, and the others follow before anything is painted.

interface ViewContext {
  readonly store: RootStore;
  readonly shownState: ShownState;
  /** What the views around hear: nothing while they rest. */
  readonly notices: Notices;
}

const StoreContext = createContext<ViewContext | null>(null);
const HiddenContext = createContext(false);

export function StoreProvider({ store, children }: { store: RootStore; children: ReactNode }) {
  const [context] = useState<ViewContext>(() => {
    const shownState = createShownState(store);
    return { store, shownState, notices: shownState.notices };
  });
  useLayoutEffect(() => {
    const { follow } = context.shownState;
    follow(); // whatever the views have done as they opened
    return store.subscribe(follow);
  }, [context, store]);
  return <StoreContext value={context}>{children}</StoreContext>;
}

/**
 * Lets views rest while nobody sees them: however often the state changes, they read nothing of it. They
 * catch up before they are painted again. `useWakefulSelector` is for what must not wait until then.
 */
export function RestWhileHidden({
  isHidden,
  children,
}: {
  isHidden: boolean;
  children: ReactNode;
}) {
  const around = useStoreContext();
  const [notices] = useState(createNotices);
  const context = useMemo(() => ({ ...around, notices }), [around, notices]);
  useLayoutEffect(() => {
    if (isHidden) return;
    around.shownState.showNewest();
    notices.tell();
    return around.notices.subscribe(notices.tell);
  }, [isHidden, around, notices]);
  return (
    <HiddenContext value={isHidden}>
      <StoreContext value={context}>{children}</StoreContext>
    </HiddenContext>
  );
}

/** Whether the views around rest: then nothing in them has to move. */
export const useIsHidden = () => useContext(HiddenContext);

/** Reads the state through a selector, and redraws the view when the result changes. */
export function useSelector<Result>(selector: (state: RootState) => Result): Result {
  return useShownState(selector, useStoreContext().notices);
}

/** The same also while the view rests: for steps that a change asks for, whoever looks. */
export function useWakefulSelector<Result>(selector: (state: RootState) => Result): Result {
  return useShownState(selector, useStoreContext().shownState.notices);
}

export const useDispatch = () => useStoreContext().store.dispatch;

/** For what a view must know at this very moment, such as whether a tap has already been dealt with. */
export const useStore = () => useStoreContext().store;

function useStoreContext() {
  const context = useContext(StoreContext);
  if (!context) throw new Error("There is no StoreProvider around this view");
  return context;
}

function useShownState<Result>(selector: (state: RootState) => Result, { subscribe }: Notices) {
  const { shownState } = useStoreContext();
  useState(shownState.showNewest); // only as the view opens
  const read = useMemo(() => {
    let latest: { readonly state: RootState; readonly result: Result } | undefined;
    return () => {
      const state = shownState.get();
      // A selector may give a new array each time that it is asked about the same state.
      if (latest?.state !== state) latest = { state, result: selector(state) };
      return latest.result;
    };
  }, [shownState, selector]);
  return useSyncExternalStore(subscribe, read);
}

type ShownState = ReturnType<typeof createShownState>;
type Notices = ReturnType<typeof createNotices>;

/** The state that all open views show. */
function createShownState(store: RootStore) {
  let state = store.getState();
  const notices = createNotices();
  const catchUp = (tell: () => void) => {
    // At a start, 60 of 64 notices of the store change nothing.
    if (state === store.getState()) return;
    state = store.getState();
    tell();
  };
  return {
    notices,
    get: () => state,
    follow: () => catchUp(notices.tell),
    /** For a view that is being drawn at this moment: the others have to wait until it is done. */
    showNewest: () => catchUp(() => queueMicrotask(notices.tell)),
  };
}

function createNotices() {
  const listeners = new Set<() => void>();
  return {
    tell: () => listeners.forEach((listener) => listener()),
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
