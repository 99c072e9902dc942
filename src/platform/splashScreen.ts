import { hide, preventAutoHideAsync, setOptions } from "expo-splash-screen";

/** Keeps the native splash screen visible until `hideSplashScreen` is called. */
export function keepSplashScreen(): void {
  setOptions({ fade: true, duration: 250 });
  preventAutoHideAsync().catch(console.error);
}

export const hideSplashScreen = () => hide();
