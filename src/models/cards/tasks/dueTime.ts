import { getDayEndTimestampFromDate, getDayStartTimestampFromDate } from "@/i18n/dateUtils";

/**
 * The time to save for the day on which a person wants a card to be done. At 10:00 UTC it is the same
 * day from Honolulu to Auckland; people beyond see at least the day that they picked. If the card begins
 * later on that day, it is due as it begins.
 */
export function findDueTime(day: Date, startDate: number | null): number {
  const dayStart = getDayStartTimestampFromDate(day);
  const dayEnd = getDayEndTimestampFromDate(day);
  const time = Date.UTC(day.getFullYear(), day.getMonth(), day.getDate(), 10);
  const begin = startDate !== null && startDate <= dayEnd ? startDate : dayStart;
  return Math.min(Math.max(time, dayStart, begin), dayEnd);
}
