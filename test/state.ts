import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { joinDomains } from "@/store/edits/joinDomains";
import type { RootState } from "@/store/rootState";

/** What an action makes of the state. No workflow runs. */
export const reduce = joinDomains(domainReducers);

/** The state of a new start after some actions. */
export const stateAfter = (...actions: readonly AnyAction[]): RootState =>
  actions.reduce(reduce, reduce(undefined, { type: "start" }));
