import { isAppInPocket, onAppState } from "./appState";
import { isIPhone } from "./platformInfo";

/** Waits for the person to come back to the app, if they have left it. */
export const untilInFront = () =>
  new Promise<void>((resolve) => {
    if (!isAppInPocket()) return resolve();
    const stop = onAppState("active", () => {
      stop();
      resolve();
    });
  });

/**
 * Runs what an iPhone may break off or put off while the app is not in front: begins it there, and anew
 * if it has failed after the person left.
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
