const listeners = new Set<() => void>();

export function onWakeUp(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** What the phone does when the network is back. Who begins to listen meanwhile does not hear of it. */
export const wakeUp = () => [...listeners].forEach((listener) => listener());
