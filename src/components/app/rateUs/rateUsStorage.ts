import { deviceStorage } from "@/platform/deviceStorage";
import { getInstallationTime } from "@/platform/installation";
import { timestampNow } from "@/store/time";

/** Delay before the prompt opens, in milliseconds. */
export const SHOW_MODAL_TIMEOUT = 5000;

const getDaysSince = (timestamp: number) => (timestampNow() - timestamp) / 86_400_000;

/** Whether to show the prompt. Depends on how long the app was used, and on earlier answers. */
export async function shouldShowRateUsModal(): Promise<boolean> {
  const lastDismissTimestamp = await getLastDismissTimestamp();
  if (lastDismissTimestamp !== null) return getDaysSince(lastDismissTimestamp) >= 20;
  return (
    (await getLastReviewTimestamp()) === null &&
    (await getAppOpenCount()) >= 10 &&
    getDaysSince(await getInstallationTime()) >= 5
  );
}

export const getLastReviewTimestamp = () => readStoredNumber("LAST_REVIEW_TIMESTAMP");
export const setLastReviewTimestamp = (timestamp: number) =>
  deviceStorage.setItem("LAST_REVIEW_TIMESTAMP", String(timestamp));

export const getLastDismissTimestamp = () => readStoredNumber("LAST_DISMISS_TIMESTAMP");
/**
 * Stores when the user dismissed the prompt, which appears again 20 days later. Pass null after a
 * rating, so that an earlier dismissal has no effect.
 */
export const setLastDismissTimestamp = (timestamp: number | null) =>
  deviceStorage.setItem("LAST_DISMISS_TIMESTAMP", String(timestamp));

export const getAppOpenCount = async () => (await readStoredNumber("APP_OPEN_COUNT")) ?? 0;
export const incrementAppOpenCount = async () =>
  deviceStorage.setItem("APP_OPEN_COUNT", String((await getAppOpenCount()) + 1));

async function readStoredNumber(key: string): Promise<number | null> {
  const text = await deviceStorage.getItem(key);
  return text === null || text === "null" ? null : Number(text);
}
