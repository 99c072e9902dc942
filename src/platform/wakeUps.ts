import { onAppState } from "./appState";
import { onConnectionChange } from "./connectivity";

/** Calls back whenever the network is back, or the app in the foreground: time to try again. */
export function onWakeUp(listener: () => void): () => void {
  let wasConnected: boolean | null = true;
  const stopNetwork = onConnectionChange((isConnected) => {
    if (isConnected && wasConnected === false) listener();
    wasConnected = isConnected;
  });
  const stopAppState = onAppState("active", listener);
  return () => {
    stopNetwork();
    stopAppState();
  };
}
