import { hide, preventAutoHideAsync, setOptions } from "expo-splash-screen";

/** Keeps the phone's own splash screen, under which the app starts, until it is told to hide it. */
export function keepSplashScreen(): void {
  setOptions({ fade: true, duration: 250 });
  preventAutoHideAsync().catch(console.error);
}

export const hideSplashScreen = () => hide();
