import { onAppState } from "./appState";
import { onConnectionChange } from "./connectivity";

/** Time between retries. They are needed because nothing reports that the service is back. */
const RETRY_INTERVAL_MS = 30_000;

/** Calls the listener when the network is back, when the user returns, and every 30 seconds. */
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
