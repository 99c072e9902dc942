type Place = "active" | "background";

const listeners = new Set<(place: Place) => void>();
let current: Place = "active";

export function onAppState(wanted: Place, listener: () => void): () => void {
  const entry = (place: Place) => place === wanted && listener();
  listeners.add(entry);
  return () => listeners.delete(entry);
}

/** What the phone does when the person leaves the app or comes back. */
export function moveApp(place: Place) {
  current = place;
  listeners.forEach((listener) => listener(place));
}

export const isAppInPocket = () => current === "background";
