// Times are milliseconds since 1970, as whole numbers.

/** How long the edit of a card, a space or a workspace waits for a newer one before it is sent. */
export const defaultDebounceTime = 4000;
export const toggleDebounceTime = 2000;
export const shortDebounceTime = 500;

export const timestampNow = () => Date.now();
export const epochNow = timestampNow;

let latestTimestamp = 0;
/**
 * Returns the current time, but always later than in the call before, even if the device's clock is set back.
 * For timestamps that are compared with each other.
 */
export const monotonicTimestamp = () =>
  (latestTimestamp = Math.max(timestampNow(), latestTimestamp + 1));

/** The time of a date, number or ISO 8601 text; now, where there is none, and also for 0. */
export const dateAsEpoch = (date?: Date | number | string | null): number =>
  date ? new Date(date).getTime() : timestampNow();

export const epochToDate = (seconds: number) => new Date(seconds * 1000);

/** A random whole number of milliseconds from `min` on, below `min + range`. */
export const generateTimeBetween = (min: number, range: number) =>
  Math.floor(Math.random() * range + min);
