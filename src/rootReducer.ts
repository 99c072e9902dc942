import type { Reducer } from "./store/createReducer";
import type { RootState } from "./store/rootState";
import { appReducer } from "./store/app/reducer";

/** Every domain of the state, in the order in which they see an action. */
export const domainReducers: { readonly [Domain in keyof RootState]: Reducer<RootState[Domain]> } =
  {
    App: appReducer,
  };
