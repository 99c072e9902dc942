import { applyMiddleware, legacy_createStore, type Store, type StoreEnhancer } from "redux";
import createSagaMiddleware from "redux-saga";
import { reportError } from "@/client/reportError";
import type { AnyAction } from "./actions";
import { withBatchUnpacking } from "./batchActions";
import { combineDomainReducers, type DomainReducers } from "./edits/combineDomainReducers";
import type { Workflow } from "./effects";
import type { RootState } from "./rootState";

export type RootStore = Store<RootState, AnyAction>;

/** Delay in milliseconds before views are notified, so that they render several changes at once. */
const NOTIFICATION_DELAY_MS = 100;

/**
 * Creates the store. A dispatched action first runs through the reducers, then schedules the
 * notification of subscribers, then reaches the workflows.
 */
export function createStore(domains: DomainReducers, rootWorkflow: () => Workflow): RootStore {
  const runner = createSagaMiddleware({ onError: reportEndedWorkflows });
  const create = applyMiddleware(runner)(withDelayedNotification(legacy_createStore));
  const reducer = withBatchUnpacking(combineDomainReducers(domains));
  const store = create(reducer) as RootStore;
  runner.run(rootWorkflow);
  return store;
}

/** Reports an error that has ended all workflows. From then on, actions only reach the reducers. */
function reportEndedWorkflows(error: unknown) {
  console.error("The workflows have ended", error);
  reportError(error);
}

/** Notifies subscribers 100 ms after each dispatch. Another dispatch does not postpone this. */
const withDelayedNotification: StoreEnhancer = (create) => (reducer, preloadedState) => {
  const store = create(reducer, preloadedState);
  let listeners: readonly (() => void)[] = [];
  const notify = () => listeners.forEach((listener) => listener());
  return {
    ...store,
    dispatch(action) {
      store.dispatch(action);
      if ((action as unknown as AnyAction).meta?.isBatchDisabled) notify();
      else setTimeout(notify, NOTIFICATION_DELAY_MS);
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
