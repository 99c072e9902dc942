const listeners = new Set<(isConnected: boolean | null) => void>();

export function onConnectionChange(listener: (isConnected: boolean | null) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Simulates that the device loses or regains its network. */
export const simulateConnection = (isConnected: boolean | null) =>
  listeners.forEach((listener) => listener(isConnected));
