import dayjs from "dayjs";
import "dayjs/locale/pl";
import advancedFormat from "dayjs/plugin/advancedFormat";
import relativeTime from "dayjs/plugin/relativeTime";
import { i18n } from "./i18nSetup";

dayjs.extend(advancedFormat);
dayjs.extend(relativeTime);

// Timestamps are milliseconds since 1970. Days, months and years are those of the phone's time zone.

type DateOrTimestamp = Date | number;

/** A timestamp, a date or an ISO 8601 text such as "2024-03-05". */
type DayId = DateOrTimestamp | string;

export const dateNow = () => new Date();

/** The date of a time in milliseconds since 1970. */
export function timestampToDate(timestamp: number): Date {
  // `Date` would take a text or null as well, and make a wrong date of it.
  if (typeof timestamp !== "number") throw new Error(`Invalid epoch type: ${typeof timestamp}`);
  return new Date(timestamp);
}

/** Names of months and days are English in every language but Polish. */
const inDateLocale = (date: DateOrTimestamp) =>
  dayjs(date).locale(i18n.language === "pl" ? "pl" : "en");

/** Writes a date in a pattern, as `DateFormat` shows them. */
export function format(
  date: DateOrTimestamp,
  pattern: string,
  { shouldAppendYearIfDifferentThanCurrent = false } = {},
): string {
  const appendsYear = shouldAppendYearIfDifferentThanCurrent && !isThisYear(date);
  return inDateLocale(date).format(appendsYear ? `${pattern} YYYY` : pattern);
}

/** The line between the messages of two days: "Today, March 5th", "Friday, December 29th 2023". */
export function getFormattedDateForDateLine(timestamp: number): string {
  const date = format(timestamp, "MMMM Do");
  if (isToday(timestamp)) return i18n.t("Today, {{date}}", { date });
  if (isYesterday(timestamp)) return i18n.t("Yesterday, {{date}}", { date });
  return format(timestamp, "dddd, MMMM Do", { shouldAppendYearIfDifferentThanCurrent: true });
}

export const timestampToDateFormat = (timestamp: number) => format(timestamp, "DD MMM");
export const timestampToDefaultDateString = (timestamp: number) => format(timestamp, "YYYY-MM-DD");
export const timestampToHour = (timestamp: number) => format(timestamp, "HH:mm");
export const getMonthFullName = (timestamp: number) => format(timestamp, "MMMM");
export const getMonthFullNameWithYear = (timestamp: number) => format(timestamp, "MMMM YYYY");
export const getCurrentMonth = () => getMonthFullName(nowTimestamp());

export function convertTimestampToDashboardDate(timestamp: number): string {
  if (isToday(timestamp)) return "Today";
  return isYesterday(timestamp) ? "Yesterday" : timestampToDateFormat(timestamp);
}

export const convertTimestampToDashboardDateAndTime = (timestamp: number) =>
  format(timestamp, "DD MMM, hh:mmA");

/** "Today", "3 weeks ago", or nothing for a day to come. */
export function lastUpdateToHumanMessage(timestamp: number): string | null {
  const day = noonOf(timestampToDate(timestamp));
  if (isToday(timestamp)) return "Today";
  const today = noonOf(dateNow());
  for (const unit of ["year", "month", "week", "day"] as const) {
    const count = today.diff(day, unit);
    if (count > 0) return `${count} ${unit}${count === 1 ? "" : "s"} ago`;
  }
  return null;
}

/** Days are counted from noon to noon: where the clocks change at midnight, a day may begin at 1:00. */
const noonOf = (date: Date) => dayjs(date).startOf("day").hour(12);

/**
 * "March", "5 Mar - 20 Apr", "05 - 20 March"; a single date where only one end is given. Some whole
 * days have a name: "Today".
 */
export function convertTimestampsToDateRange(
  start: number | null,
  end: number | null,
  usesNames = true,
): string | null {
  const name = usesNames && start !== null && end !== null && findRangeName(start, end);
  if (name) return name;
  if (start !== null && start >= 0 && end !== null && end >= 0) return writeRange(start, end);
  const only = start || end;
  return only ? format(only, "DD MMMM YYYY") : null;
}

function findRangeName(start: number, end: number): string | undefined {
  const isWholeDay =
    start === getDayStartTimestampFromDate(start) && end === getDayEndTimestampFromDate(start);
  if (!isWholeDay) return undefined;
  if (isToday(start)) return "Today";
  if (isYesterday(start)) return "Yesterday";
  return areTimestampsOnTheSameDay(start, dayjs().add(1, "day").valueOf()) ? "Tomorrow" : undefined;
}

function writeRange(start: number, end: number): string {
  const write = (startPattern: string, endPattern: string) =>
    `${format(start, startPattern)} - ${format(end, endPattern)}`;
  const isWholeMonths = isFirstDayOfMonth(start) && isLastDayOfMonth(end);
  const year = isThisYear(start) ? "" : " YYYY";

  if (start === end) return format(start, `DD MMMM${year}`);
  if (!dayjs(start).isSame(end, "year")) {
    return isWholeMonths ? write("MMM YYYY", "MMM YYYY") : write("DD MMM YYYY", "DD MMM YYYY");
  }
  if (!dayjs(start).isSame(end, "month")) {
    return isWholeMonths ? write("MMMM", `MMMM${year}`) : write("D MMM", `D MMM${year}`);
  }
  if (isWholeMonths) return format(start, `MMMM${year}`);
  return write("DD", year ? "DD MMM YYYY" : "DD MMMM");
}

/** "2 days"; with the suffix "2 days ago" or "in 2 days", as seen from the second date. */
export const distanceInWords = (
  date: DateOrTimestamp,
  otherDate: DateOrTimestamp,
  { addSuffix = false } = {},
) => inDateLocale(date).from(otherDate, !addSuffix);

export const areTimestampsOnTheSameDay = (timestamp: DayId, otherTimestamp: DayId) =>
  getDayStartTimestampFromDate(timestamp) === getDayStartTimestampFromDate(otherTimestamp);

export const isToday = (timestamp: DayId) => areTimestampsOnTheSameDay(timestamp, nowTimestamp());
export const isYesterday = (timestamp: DayId) =>
  areTimestampsOnTheSameDay(timestamp, dayjs().subtract(1, "day").valueOf());
export const isDayIdToday = isToday;
export const isDayIdYesterday = isYesterday;

export const isFirstDayOfMonth = (timestamp: number) => dayjs(timestamp).date() === 1;
export const isLastDayOfMonth = (timestamp: number) =>
  dayjs(timestamp).date() === dayjs(timestamp).daysInMonth();
export const isThisYear = (timestamp: DateOrTimestamp) =>
  dayjs(timestamp).year() === dayjs().year();
export const isStartOfDay = (date: Date) => date.getTime() === getDayStartTimestampFromDate(date);

/** True for all of today, also for a time that is still to come. */
export const isTimestampOverdue = (timestamp: number) =>
  timestamp < getDayEndTimestampFromDate(nowTimestamp());

/** Whether a value is a time of day: an `hour` and a `minute`. */
export const isTimeObject = (value: unknown) =>
  value != null && Object.hasOwn(value, "hour") && Object.hasOwn(value, "minute");

export const nowTimestamp = () => Date.now();
export const startOfToday = () => getDayStartTimestampFromDate(nowTimestamp());
export const todayTimestamp = startOfToday;
export const getDayStartTimestampFromDate = (date: DayId) => dayjs(date).startOf("day").valueOf();
export const getDayEndTimestampFromDate = (date: DayId) => dayjs(date).endOf("day").valueOf();

/** The start of this week's first day and the end of its last. */
export const thisWeekRange = (): [number, number] => [
  dayjs().startOf("week").valueOf(),
  dayjs().endOf("week").valueOf(),
];

/** The starts of all days from the first one's to the second one's; at least that of the first. */
export function datesBetween(first: number, second: number): number[] {
  const days: number[] = [];
  let day = dayjs(first).startOf("day");
  do {
    days.push(day.valueOf());
    day = day.add(1, "day").startOf("day");
  } while (day.valueOf() <= second);
  return days;
}

export const dateToTimestamp = (date: DayId) => dayjs(date).valueOf();
export const getTimestampFromDayId = dateToTimestamp;
export const getTimestampFromDate = (date?: Date | null) => date?.getTime() ?? null;

/** The start of the first day that a text names, as in "due on 2024-03-05". */
export function parseDateIntoTimestamp(text: string): number | null {
  const dayId = /\d{4}-\d{2}-\d{2}/.exec(text)?.[0];
  return dayId ? getTimestampFromDayId(dayId) : null;
}

/** The time of day that a text such as "14:30" names, on the day of the date. */
export function parseTimeIntoTimestamp(time: string, date: Date): number | null {
  // Not through dayjs, which takes "25:00" for 1:00 of the next day.
  const timestamp = new Date(`${format(date, "YYYY-MM-DD")}T${time}`).getTime();
  return Number.isNaN(timestamp) ? null : timestamp;
}

/** The day of the second date, at the hour, minute and second of the first. */
export function setTimeWithSelectedDate(time: Date, date: Date): Date {
  const result = new Date(date);
  result.setHours(time.getHours(), time.getMinutes(), time.getSeconds());
  return result;
}

/** The day of the week, from 0 for Sunday. */
export const timestampToDay = (timestamp: number) => dayjs(timestamp).day();

// The parts of a length of time in milliseconds: 1 hour, 2 minutes and 5 seconds.
export const getHours = (milliseconds: number) => Math.floor(milliseconds / 3_600_000);
export const getMinutes = (milliseconds: number) =>
  Math.floor((milliseconds - getHours(milliseconds) * 3_600_000) / 60_000);
export const getSeconds = (milliseconds: number) =>
  getSecondsFromTimestamp(
    milliseconds - getHours(milliseconds) * 3_600_000 - getMinutes(milliseconds) * 60_000,
  );

/** The whole seconds of a length of time, or of a timestamp. */
export const getSecondsFromTimestamp = (timestamp: number) => Math.floor(timestamp / 1000);
