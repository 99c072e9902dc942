import { combineReducers } from "redux";
import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import type { Reducer } from "@/store/createReducer";
import type { RootState } from "@/store/rootState";

/** What an action makes of the state. No workflow runs. */
export const reduce = combineReducers(domainReducers) as Reducer<RootState>;

/** The state of a new start after some actions. */
export const stateAfter = (...actions: readonly AnyAction[]): RootState =>
  actions.reduce(reduce, reduce(undefined, { type: "start" }));
