import { getDayEndTimestampFromDate, getDayStartTimestampFromDate } from "@/i18n/dateUtils";

/**
 * Returns the due time for a day that the user has picked: 10:00 UTC, when it is the same day from
 * Honolulu to Auckland. In other time zones, the time is moved so that it is at least the right day
 * for this user. If the card starts later on that day, it is due when it starts.
 */
export function computeDueTime(day: Date, startDate: number | null): number {
  const dayStart = getDayStartTimestampFromDate(day);
  const dayEnd = getDayEndTimestampFromDate(day);
  const time = Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), 10);
  const begin = startDate !== null && startDate <= dayEnd ? startDate : dayStart;
  return Math.min(Math.max(time, dayStart, begin), dayEnd);
}
