// Times are milliseconds since 1970, except for the seconds that `epochToDate` receives.

/** Default debounce time in milliseconds for edits of a card, space or workspace. */
export const defaultDebounceTime = 4000;
export const toggleDebounceTime = 2000;
export const shortDebounceTime = 500;

export const timestampNow = () => Date.now();
export const epochNow = timestampNow;

let latestTimestamp = 0;
/**
 * Returns the current time, but always a later one than in the call before, even if the device's
 * clock is set back. Use it for timestamps that are compared with each other.
 */
export const monotonicTimestamp = () =>
  (latestTimestamp = Math.max(timestampNow(), latestTimestamp + 1));

/** Returns the time of a date, number or ISO 8601 string, or the current time for a falsy value. */
export const dateAsEpoch = (date?: Date | number | string | null): number =>
  date ? new Date(date).getTime() : timestampNow();

export const epochToDate = (seconds: number) => new Date(seconds * 1000);

/** Returns a random whole number of milliseconds: at least `min`, and less than `min + range`. */
export const generateTimeBetween = (min: number, range: number) =>
  Math.floor(Math.random() * range + min);
