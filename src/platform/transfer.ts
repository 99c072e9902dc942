import { onAppState } from "./appState";
import { isIOS } from "./platformInfo";

interface Transfer {
  readonly signal: AbortSignal;
  /** Must be called each time a part of the file has been transferred. */
  readonly onActivity: () => void;
}

const SECOND_MS = 1000;

/**
 * Longer than Android's own timeout of one minute, after which it checks the connection. If the app
 * aborted a transfer earlier, Android would send the next files over the broken connection.
 */
const ANDROID_STALL_TIMEOUT_MS = 65 * SECOND_MS;

/**
 * Waits for an upload or download in native code, and aborts it after a time without progress. On
 * iOS, a transfer continues while the app is suspended, but reports progress only when the app runs
 * again. So the time counts only while the app runs, and starts again when the user returns.
 */
export async function waitForTransfer<Result>(
  start: (transfer: Transfer) => Promise<Result>,
  stallTimeoutMs: number,
): Promise<Result> {
  const end = new AbortController();
  const time = isIOS ? stallTimeoutMs : ANDROID_STALL_TIMEOUT_MS;
  let left = time;
  const onActivity = () => void (left = time);
  const stopListening = onAppState("active", onActivity);
  let clock: ReturnType<typeof setInterval> | undefined;
  const standstill = new Promise<never>((_, reject) => {
    clock = setInterval(() => {
      left -= SECOND_MS;
      if (left > 0) return;
      // Reject here, because an aborted transfer does not always reject on Android.
      reject(new Error("The file does not move"));
      end.abort();
    }, SECOND_MS);
  });
  try {
    return await Promise.race([start({ signal: end.signal, onActivity }), standstill]);
  } finally {
    clearInterval(clock);
    stopListening();
  }
}
