import { render } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { domainReducers } from "../src/rootReducer";
import type { AnyAction } from "../src/store/actions";
import { createStore } from "../src/store/createStore";
import { StoreProvider } from "../src/store/views";

/** Draws a view over the state that the actions lead to. No workflow runs. */
export function renderWithState(view: ReactElement, actions: readonly AnyAction[] = []) {
  const store = createStore(domainReducers, function* () {});
  actions.forEach(store.dispatch);
  return render(<StoreProvider store={store}>{view}</StoreProvider>);
}
