import { onAppState } from "./appState";
import { isIPhone } from "./platformInfo";

interface Transfer {
  /** Aborts the transfer. */
  readonly signal: AbortSignal;
  /** Must be called each time a part of the file has been transferred. */
  readonly onMove: () => void;
}

const SECOND = 1000;

/**
 * Longer than Android's own timeout of one minute, after which it checks the connection. If the app
 * aborted a transfer earlier, Android would send the next files over the broken connection.
 */
const ANDROID_PATIENCE = 65 * SECOND;

/**
 * Waits for an upload or download that runs in native code, and aborts it after a time without
 * progress. On iOS, a transfer continues while the app is suspended, but progress is reported only
 * when the app runs again. So only the time in which the app runs counts, and it starts again when
 * the user returns.
 */
export async function waitForTransfer<Result>(
  start: (transfer: Transfer) => Promise<Result>,
  patience: number,
): Promise<Result> {
  const end = new AbortController();
  const time = isIPhone ? patience : ANDROID_PATIENCE;
  let left = time;
  const onMove = () => void (left = time);
  const stopListening = onAppState("active", onMove);
  let clock: ReturnType<typeof setInterval> | undefined;
  const standstill = new Promise<never>((_, reject) => {
    clock = setInterval(() => {
      left -= SECOND;
      if (left > 0) return;
      // Reject here, because an aborted transfer does not always reject on Android.
      reject(new Error("The file does not move"));
      end.abort();
    }, SECOND);
  });
  try {
    return await Promise.race([start({ signal: end.signal, onMove }), standstill]);
  } finally {
    clearInterval(clock);
    stopListening();
  }
}
