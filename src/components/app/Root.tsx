import { RootStore } from "../../rootStore";
import { StoreProvider } from "../../store/views";
import { App } from "./App";

export function Root() {
  return (
    <StoreProvider store={RootStore}>
      <App />
    </StoreProvider>
  );
}
