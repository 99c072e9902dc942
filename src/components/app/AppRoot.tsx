import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { reportError } from "@/client/reportError";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { loadFonts } from "@/platform/fonts";
import { KeyboardProvider } from "@/platform/keyboard";
import { pressGuard } from "@/platform/pressGuard";
import { restartApp } from "@/platform/restart";
import { SafeAreaProvider } from "@/platform/safeArea";
import { hideSplashScreen } from "@/platform/splashScreen";
import { StatusBar } from "@/platform/statusBar";
import { RootStore } from "@/rootStore";
import { StoreProvider } from "@/store/views";
import { AlertsHost } from "./AlertsHost";
import { App } from "./App";
import { ErrorBoundary } from "./ErrorBoundary";

// A changed view shows at once in development. A changed reducer or workflow comes with a new store, which
// would work beside the one that the open views read.
declare const module: { readonly hot?: { dispose(whenReplaced: () => void): void } };
module.hot?.dispose(() => void restartApp());

// Development builds alone hold the gallery of shared components, at the address `/?gallery`.
const Main =
  __DEV__ &&
  process.env.EXPO_OS === "web" &&
  new URLSearchParams(window.location.search).has("gallery")
    ? (require("@/components/gallery/Gallery") as typeof import("@/components/gallery/Gallery"))
        .Gallery
    : App;

/** The view that the phone starts. Its own splash screen covers the app until this is drawn. */
export function AppRoot() {
  const [areFontsReady, setAreFontsReady] = useState(false);
  useEffect(() => {
    // An iPhone does not draw a text again when its font comes later.
    void loadFonts()
      .catch(reportError)
      .then(() => setAreFontsReady(true));
  }, []);
  useEffect(() => {
    if (areFontsReady) hideSplashScreen();
  }, [areFontsReady]);

  if (!areFontsReady) return null;
  return (
    <View {...pressGuard} style={styles.window}>
      <StatusBar style="dark" />
      <StoreProvider store={RootStore}>
        <ErrorBoundary>
          <SafeAreaProvider>
            <KeyboardProvider>
              <OverlayHost>
                <Main />
              </OverlayHost>
            </KeyboardProvider>
          </SafeAreaProvider>
        </ErrorBoundary>
      </StoreProvider>
      <AlertsHost />
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
