import { render } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";

/** Renders a view with the state that these actions create. No workflows run. */
export function renderWithState(view: ReactElement, actions: readonly AnyAction[] = []) {
  const store = createStore(domainReducers, function* () {});
  actions.forEach(store.dispatch);
  return render(<StoreProvider store={store}>{view}</StoreProvider>);
}
