const listeners = new Set<(isConnected: boolean | null) => void>();

export function onConnectionChange(listener: (isConnected: boolean | null) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** What the phone does when its network comes or goes. */
export const setIsConnected = (isConnected: boolean | null) =>
  listeners.forEach((listener) => listener(isConnected));
