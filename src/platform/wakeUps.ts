import { onAppState } from "./appState";
import { onConnectionChange } from "./connectivity";

/** A service that was down gives no sign when it is back. */
const INTERVAL = 30_000;

/** Calls back when it is time to try again: as network or person come back, and every so often. */
export function onWakeUp(listener: () => void): () => void {
  let wasConnected: boolean | null = true;
  const stopNetwork = onConnectionChange((isConnected) => {
    if (isConnected && wasConnected === false) listener();
    wasConnected = isConnected;
  });
  const stopAppState = onAppState("active", listener);
  const timer = setInterval(() => wasConnected !== false && listener(), INTERVAL);
  return () => {
    stopNetwork();
    stopAppState();
    clearInterval(timer);
  };
}
