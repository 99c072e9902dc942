import { onAppState } from "./appState";
import { onConnectionChange } from "./connectivity";

/** Time between retries in milliseconds. Nothing tells the app when an outage is over. */
const RETRY_INTERVAL_MS = 30_000;

/** Calls the listener to retry: when the network or the user returns, and every 30 seconds. */
export function onRetrySignal(listener: () => void): () => void {
  let wasConnected: boolean | null = true;
  const stopNetwork = onConnectionChange((isConnected) => {
    if (isConnected && wasConnected === false) listener();
    wasConnected = isConnected;
  });
  const stopAppState = onAppState("active", listener);
  const timer = setInterval(() => wasConnected !== false && listener(), RETRY_INTERVAL_MS);
  return () => {
    stopNetwork();
    stopAppState();
    clearInterval(timer);
  };
}
