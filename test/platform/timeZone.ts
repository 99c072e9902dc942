const listeners = new Set<() => void>();

export function onTimeZoneChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Simulates that the user returns to the app in another time zone. */
export const simulateTimeZoneChange = () => listeners.forEach((listener) => listener());
