type AppStateName = "active" | "background";

const listeners = new Set<(place: AppStateName) => void>();
let current: AppStateName = "active";

export function onAppState(wanted: AppStateName, listener: () => void): () => void {
  const entry = (place: AppStateName) => place === wanted && listener();
  listeners.add(entry);
  return () => listeners.delete(entry);
}

/** Simulates that the user leaves the app or returns to it. */
export function simulateAppState(place: AppStateName) {
  current = place;
  listeners.forEach((listener) => listener(place));
}

export const isAppInBackground = () => current === "background";
