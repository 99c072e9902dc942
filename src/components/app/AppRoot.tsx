import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { reportError } from "@/client/reportError";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { loadFonts } from "@/platform/fonts";
import { KeyboardProvider } from "@/platform/keyboard";
import { secondPressGuardProps } from "@/platform/pressGuard";
import { restartApp } from "@/platform/restart";
import { SafeAreaProvider } from "@/platform/safeArea";
import { hideSplashScreen } from "@/platform/splashScreen";
import { StatusBar } from "@/platform/statusBar";
import { RootStore } from "@/rootStore";
import { StoreProvider } from "@/store/views";
import { AlertsHost } from "./AlertsHost";
import { App } from "./App";
import { ErrorBoundary } from "./ErrorBoundary";

// In development, changed views are replaced while the app runs. But a changed reducer or workflow
// creates a second store, which open views don't use. So restart the app.
declare const module: { readonly hot?: { dispose(whenReplaced: () => void): void } };
module.hot?.dispose(() => void restartApp());

// Only development builds contain the gallery of shared components. It opens at `/?gallery`.
const AppOrGallery =
  __DEV__ &&
  process.env.EXPO_OS === "web" &&
  new URLSearchParams(window.location.search).has("gallery")
    ? (require("@/components/gallery/Gallery") as typeof import("@/components/gallery/Gallery"))
        .Gallery
    : App;

/** Root view of the app. The system's splash screen covers it until the fonts are loaded. */
export function AppRoot() {
  const [areFontsReady, setAreFontsReady] = useState(false);
  useEffect(() => {
    // Wait for the fonts, because iOS does not render a text again when its font is loaded.
    void loadFonts()
      .catch(reportError)
      .then(() => setAreFontsReady(true));
  }, []);
  useEffect(() => {
    if (areFontsReady) hideSplashScreen();
  }, [areFontsReady]);

  if (!areFontsReady) return null;
  return (
    <View {...secondPressGuardProps} style={styles.window}>
      <StatusBar style="dark" />
      <StoreProvider store={RootStore}>
        <ErrorBoundary>
          <SafeAreaProvider>
            <KeyboardProvider>
              <OverlayHost>
                <AppOrGallery />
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
