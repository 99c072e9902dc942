import { applyMiddleware, legacy_createStore, type Store, type StoreEnhancer } from "redux";
import createSagaMiddleware from "redux-saga";
import { reportError } from "@/client/reportError";
import type { AnyAction } from "./actions";
import { unpackBatches } from "./batchActions";
import { joinDomains, type DomainReducers } from "./edits/joinDomains";
import type { Workflow } from "./effects";
import type { RootState } from "./rootState";

export type RootStore = Store<RootState, AnyAction>;

/** Changes that come in quick succession reach the views together. */
const NOTICE_DELAY = 100;

/**
 * Makes the store. A dispatched action first runs through the reducers, then sets the notice to the
 * subscribers, then wakes the workflows.
 */
export function createStore(domains: DomainReducers, rootWorkflow: () => Workflow): RootStore {
  const runner = createSagaMiddleware({ onError: reportLostWorkflows });
  const create = applyMiddleware(runner)(withLateNotice(legacy_createStore));
  const reducer = unpackBatches(joinDomains(domains));
  const store = create(reducer) as RootStore;
  runner.run(rootWorkflow);
  return store;
}

/** A run that fails ends alone. What arrives here has ended all watchers: the app reacts no more. */
function reportLostWorkflows(error: unknown) {
  console.error("The workflows have ended", error);
  reportError(error);
}

/** Each dispatch has a notice of its own: they are neither merged nor put off. */
const withLateNotice: StoreEnhancer = (create) => (reducer, preloadedState) => {
  const store = create(reducer, preloadedState);
  let listeners: readonly (() => void)[] = [];
  const notify = () => listeners.forEach((listener) => listener());
  return {
    ...store,
    dispatch(action) {
      store.dispatch(action);
      if ((action as unknown as AnyAction).meta?.isBatchDisabled) notify();
      else setTimeout(notify, NOTICE_DELAY);
      return action;
    },
    subscribe(listener) {
      const entry = () => listener();
      listeners = [...listeners, entry];
      return () => {
        listeners = listeners.filter((other) => other !== entry);
      };
    },
  };
};
