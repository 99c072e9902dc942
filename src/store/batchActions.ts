import type { AnyAction } from "./actions";
import type { Reducer } from "./createReducer";

interface BatchAction extends AnyAction {
  readonly payload: readonly AnyAction[];
}

/**
 * Combines several actions into one, so that views render only once. Workflows don't receive the
 * actions in a batch. If a workflow must handle an action, dispatch it separately.
 */
export const batchActions = (actions: readonly AnyAction[]): BatchAction => ({
  type: "BATCHING_REDUCER.BATCH",
  meta: { batch: true },
  payload: actions,
});

const isBatch = (action: AnyAction): action is BatchAction => action.meta?.batch === true;

/** Makes a reducer apply the actions of a batch one by one, including those of nested batches. */
export function withBatchUnpacking<State>(reducer: Reducer<State>): Reducer<State> {
  const apply: Reducer<State> = (state, action) =>
    isBatch(action)
      ? (action.payload.reduce<State | undefined>(apply, state) as State)
      : reducer(state, action);
  return apply;
}
