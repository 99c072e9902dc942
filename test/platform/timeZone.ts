const listeners = new Set<() => void>();

export function onReturnElsewhere(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Simulates that the user returns to the app in another time zone. */
export const returnElsewhere = () => listeners.forEach((listener) => listener());
