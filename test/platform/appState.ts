type Place = "active" | "background";

const listeners = new Set<(place: Place) => void>();
let current: Place = "active";

export function onAppState(wanted: Place, listener: () => void): () => void {
  const entry = (place: Place) => place === wanted && listener();
  listeners.add(entry);
  return () => listeners.delete(entry);
}

/** Simulates that the user leaves the app or returns to it. */
export function moveApp(place: Place) {
  current = place;
  listeners.forEach((listener) => listener(place));
}

export const isAppInPocket = () => current === "background";
