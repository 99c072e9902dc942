const listeners = new Set<() => void>();

export function onRetrySignal(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Simulates that the network is back. Listeners that are added during the calls are not called. */
export const sendRetrySignal = () => [...listeners].forEach((listener) => listener());
