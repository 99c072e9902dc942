type Place = "active" | "background";

const listeners = new Set<(place: Place) => void>();

export function onAppState(wanted: Place, listener: () => void): () => void {
  const entry = (place: Place) => place === wanted && listener();
  listeners.add(entry);
  return () => listeners.delete(entry);
}

/** What the phone does when the person leaves the app or comes back. */
export const moveApp = (place: Place) => listeners.forEach((listener) => listener(place));
