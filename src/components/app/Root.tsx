import { KeyboardProvider } from "../../platform/keyboard";
import { SafeAreaProvider } from "../../platform/safeArea";
import { RootStore } from "../../rootStore";
import { StoreProvider } from "../../store/views";
import { OverlayHost } from "../common/overlay/OverlayHost";
import { App } from "./App";

// Development builds alone hold the gallery of shared components, at the address `/?gallery`.
const Main =
  __DEV__ &&
  process.env.EXPO_OS === "web" &&
  new URLSearchParams(window.location.search).has("gallery")
    ? (require("../gallery/Gallery") as typeof import("../gallery/Gallery")).Gallery
    : App;

export function Root() {
  return (
    <StoreProvider store={RootStore}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <OverlayHost>
            <Main />
          </OverlayHost>
        </KeyboardProvider>
      </SafeAreaProvider>
    </StoreProvider>
  );
}
