import { isAppInBackground, onAppState } from "./appState";
import { isIOS } from "./platformInfo";

/** Resolves when the app is in the foreground, which may be immediately. */
export const waitForForeground = () =>
  new Promise<void>((resolve) => {
    if (!isAppInBackground()) return resolve();
    const stop = onAppState("active", () => {
      stop();
      resolve();
    });
  });

/**
 * Runs an operation that iOS could interrupt or delay in the background. On iOS, it starts only in
 * the foreground, and starts again if it fails after the user has left the app.
 */
export async function runInForeground<Result>(run: () => Promise<Result>): Promise<Result> {
  if (!isIOS) return run();
  await waitForForeground();
  let hasLeft = false;
  const stopListening = onAppState("background", () => void (hasLeft = true));
  try {
    return await run();
  } catch (error) {
    if (!hasLeft) throw error;
  } finally {
    stopListening();
  }
  return runInForeground(run);
}
