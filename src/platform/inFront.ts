import { isAppInPocket, onAppState } from "./appState";
import { isIPhone } from "./platformInfo";

/** Resolves when the app is in the foreground, which may be immediately. */
export const untilInFront = () =>
  new Promise<void>((resolve) => {
    if (!isAppInPocket()) return resolve();
    const stop = onAppState("active", () => {
      stop();
      resolve();
    });
  });

/**
 * Runs an operation that iOS may interrupt or delay in the background. On iOS, it starts only in
 * the foreground, and starts again if it fails after the user left the app.
 */
export async function inFront<Result>(run: () => Promise<Result>): Promise<Result> {
  if (!isIPhone) return run();
  await untilInFront();
  let hasLeft = false;
  const stopListening = onAppState("background", () => void (hasLeft = true));
  try {
    return await run();
  } catch (error) {
    if (!hasLeft) throw error;
  } finally {
    stopListening();
  }
  return inFront(run);
}
