const listeners = new Set<() => void>();

export function onReturnElsewhere(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** What the phone does after a flight. */
export const returnElsewhere = () => listeners.forEach((listener) => listener());
