const listeners = new Set<() => void>();

export function onWakeUp(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Simulates that the network is back. Listeners that are added during the calls are not called. */
export const wakeUp = () => [...listeners].forEach((listener) => listener());
