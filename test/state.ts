import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { joinDomains } from "@/store/edits/joinDomains";
import type { RootState } from "@/store/rootState";

/** Returns the state after an action. No workflows run. */
export const reduce = joinDomains(domainReducers);

/** Returns the state after these actions, beginning with the initial state. */
export const stateAfter = (...actions: readonly AnyAction[]): RootState =>
  actions.reduce(reduce, reduce(undefined, { type: "start" }));
