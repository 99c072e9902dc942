import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { combineDomainReducers } from "@/store/edits/combineDomainReducers";
import type { RootState } from "@/store/rootState";

/** Returns the state after an action. No workflows run. */
export const reduce = combineDomainReducers(domainReducers);

/** Returns the state after these actions, beginning with the initial state. */
export const stateAfter = (...actions: readonly AnyAction[]): RootState =>
  actions.reduce(reduce, reduce(undefined, { type: "start" }));
