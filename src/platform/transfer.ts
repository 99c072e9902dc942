import { onAppState } from "./appState";
import { isIPhone } from "./platformInfo";

interface Transfer {
  /** Ends it. */
  readonly signal: AbortSignal;
  /** To be called with each part that has got there. */
  readonly onMove: () => void;
}

const SECOND = 1000;

/**
 * After a minute, Android itself gives up and asks whether the connection still lives. If the app ended
 * a file sooner, all that follow would be given the same dead one.
 */
const ANDROID_PATIENCE = 65 * SECOND;

/**
 * Waits for a file that the phone itself sends or fetches, and ends that when nothing has moved for
 * `patience` milliseconds, or for longer on Android. An iPhone goes on with it while the app sleeps, and
 * tells of it only once the app is back: so what counts are the seconds in which the app is awake, anew
 * after each return.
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
      // Android does not always tell that a transfer was ended.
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
