import NetInfo from "@react-native-community/netinfo";
import { AppState } from "react-native";

/** Calls back whenever the network is back, or the app in the foreground: time to try again. */
export function onWakeUp(listener: () => void): () => void {
  let isConnected: boolean | null = true;
  const stopNetwork = NetInfo.addEventListener((state) => {
    if (state.isConnected && isConnected === false) listener();
    isConnected = state.isConnected;
  });
  const appState = AppState.addEventListener("change", (state) => {
    if (state === "active") listener();
  });
  return () => {
    stopNetwork();
    appState.remove();
  };
}
