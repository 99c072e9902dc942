import type { AnyAction } from "./actions";
import type { Reducer } from "./createReducer";

interface BatchAction extends AnyAction {
  readonly payload: readonly AnyAction[];
}

/**
 * Joins the result actions of one operation into one, so that the views redraw once. Workflows never
 * see the members: an action that must start one is dispatched alone.
 */
export const batchActions = (actions: readonly AnyAction[]): BatchAction => ({
  type: "BATCHING_REDUCER.BATCH",
  meta: { batch: true },
  payload: actions,
});

const isBatch = (action: AnyAction): action is BatchAction => action.meta?.batch === true;

/** Lets a reducer take the members of a batch in turn, those of inner batches too. */
export function unpackBatches<State>(reducer: Reducer<State>): Reducer<State> {
  const apply: Reducer<State> = (state, action) =>
    isBatch(action)
      ? (action.payload.reduce<State | undefined>(apply, state) as State)
      : reducer(state, action);
  return apply;
}
