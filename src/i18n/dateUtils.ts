import dayjs from "dayjs";
import "dayjs/locale/pl";
import advancedFormat from "dayjs/plugin/advancedFormat";
import relativeTime from "dayjs/plugin/relativeTime";
import { i18n } from "./i18nSetup";

dayjs.extend(advancedFormat);
dayjs.extend(relativeTime);

// Timestamps are milliseconds since 1970. Days start at midnight in the device's time zone.

type DateOrTimestamp = Date | number;

/** A timestamp, a date or an ISO 8601 text such as "2024-03-05". */
type DateInput = DateOrTimestamp | string;

export const dateNow = () => new Date();

export function timestampToDate(timestamp: number): Date {
  // `Date` also accepts strings and null, but would return a wrong date for them.
  if (typeof timestamp !== "number") throw new Error(`Invalid epoch type: ${typeof timestamp}`);
  return new Date(timestamp);
}

/** Selects Polish names for months and weekdays if the app is in Polish, and otherwise English. */
const localizeDate = (date: DateOrTimestamp) =>
  dayjs(date).locale(i18n.language === "pl" ? "pl" : "en");

/** Formats a date with a pattern such as "DD.MM.YYYY". */
export function format(
  date: DateOrTimestamp,
  pattern: string,
  { shouldAppendYearIfDifferentThanCurrent = false } = {},
): string {
  const appendsYear = shouldAppendYearIfDifferentThanCurrent && !isThisYear(date);
  return localizeDate(date).format(appendsYear ? `${pattern} YYYY` : pattern);
}

/** Returns the text between chat messages of different days, such as "Today, March 5th". */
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

/** Returns a text such as "Today" or "3 weeks ago", or null for a date in the future. */
export function lastUpdateToHumanMessage(timestamp: number): string | null {
  const day = getNoon(timestampToDate(timestamp));
  if (isToday(timestamp)) return "Today";
  const today = getNoon(dateNow());
  for (const unit of ["year", "month", "week", "day"] as const) {
    const count = today.diff(day, unit);
    if (count > 0) return `${count} ${unit}${count === 1 ? "" : "s"} ago`;
  }
  return null;
}

/** Returns noon of a day. To count days, compare noons: clock changes may skip midnight. */
const getNoon = (date: Date) => dayjs(date).startOf("day").hour(12);

/**
 * Formats a range of dates, such as "5 Mar - 20 Apr" or "05 - 20 March". If one date is null,
 * returns only the other one. With `usesNames`, a single day may be called "Today", for example.
 */
export function convertTimestampsToDateRange(
  start: number | null,
  end: number | null,
  usesNames = true,
): string | null {
  const name = usesNames && start !== null && end !== null && getRelativeDayName(start, end);
  if (name) return name;
  if (start !== null && start >= 0 && end !== null && end >= 0) return formatDateRange(start, end);
  const only = start || end;
  return only ? format(only, "DD MMMM YYYY") : null;
}

function getRelativeDayName(start: number, end: number): string | undefined {
  const isWholeDay =
    start === getDayStartTimestampFromDate(start) && end === getDayEndTimestampFromDate(start);
  if (!isWholeDay) return undefined;
  if (isToday(start)) return "Today";
  if (isYesterday(start)) return "Yesterday";
  return areTimestampsOnTheSameDay(start, dayjs().add(1, "day").valueOf()) ? "Tomorrow" : undefined;
}

function formatDateRange(start: number, end: number): string {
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

/**
 * Returns the time between two dates, such as "2 days". With `addSuffix`, this becomes "2 days ago"
 * if `date` is the earlier one, and "in 2 days" if it is the later one.
 */
export const distanceInWords = (
  date: DateOrTimestamp,
  otherDate: DateOrTimestamp,
  { addSuffix = false } = {},
) => localizeDate(date).from(otherDate, !addSuffix);

export const areTimestampsOnTheSameDay = (timestamp: DateInput, otherTimestamp: DateInput) =>
  getDayStartTimestampFromDate(timestamp) === getDayStartTimestampFromDate(otherTimestamp);

export const isToday = (timestamp: DateInput) =>
  areTimestampsOnTheSameDay(timestamp, nowTimestamp());
export const isYesterday = (timestamp: DateInput) =>
  areTimestampsOnTheSameDay(timestamp, dayjs().subtract(1, "day").valueOf());
export const isDayIdToday = isToday;
export const isDayIdYesterday = isYesterday;

export const isFirstDayOfMonth = (timestamp: number) => dayjs(timestamp).date() === 1;
export const isLastDayOfMonth = (timestamp: number) =>
  dayjs(timestamp).date() === dayjs(timestamp).daysInMonth();
export const isThisYear = (timestamp: DateOrTimestamp) =>
  dayjs(timestamp).year() === dayjs().year();
export const isStartOfDay = (date: Date) => date.getTime() === getDayStartTimestampFromDate(date);

/** Whether a time is in the past or on the current day. */
export const isTimestampOverdue = (timestamp: number) =>
  timestamp < getDayEndTimestampFromDate(nowTimestamp());

export const isTimeObject = (value: unknown) =>
  value != null && Object.hasOwn(value, "hour") && Object.hasOwn(value, "minute");

export const nowTimestamp = () => Date.now();
export const startOfToday = () => getDayStartTimestampFromDate(nowTimestamp());
export const todayTimestamp = startOfToday;
export const getDayStartTimestampFromDate = (date: DateInput) =>
  dayjs(date).startOf("day").valueOf();
export const getDayEndTimestampFromDate = (date: DateInput) => dayjs(date).endOf("day").valueOf();

/** Returns the first and the last timestamp of the current week. */
export const thisWeekRange = (): [number, number] => [
  dayjs().startOf("week").valueOf(),
  dayjs().endOf("week").valueOf(),
];

/** Returns the start of each day from `first` to `second`. Always includes the first day. */
export function datesBetween(first: number, second: number): number[] {
  const days: number[] = [];
  let day = dayjs(first).startOf("day");
  do {
    days.push(day.valueOf());
    day = day.add(1, "day").startOf("day");
  } while (day.valueOf() <= second);
  return days;
}

export const dateToTimestamp = (date: DateInput) => dayjs(date).valueOf();
export const getTimestampFromDayId = dateToTimestamp;
export const getTimestampFromDate = (date?: Date | null) => date?.getTime() ?? null;

/** Finds the first date in a text such as "due on 2024-03-05", and returns when that day starts. */
export function parseDateIntoTimestamp(text: string): number | null {
  const dayId = /\d{4}-\d{2}-\d{2}/.exec(text)?.[0];
  return dayId ? getTimestampFromDayId(dayId) : null;
}

/** Returns the timestamp of a time such as "14:30" on the day of `date`. */
export function parseTimeIntoTimestamp(time: string, date: Date): number | null {
  // Don't parse the time with dayjs, which reads "25:00" as 1:00 of the next day.
  const timestamp = new Date(`${format(date, "YYYY-MM-DD")}T${time}`).getTime();
  return Number.isNaN(timestamp) ? null : timestamp;
}

/** Returns the day of `date` with the hour, minute and second of `time`. */
export function setTimeWithSelectedDate(time: Date, date: Date): Date {
  const result = new Date(date);
  result.setHours(time.getHours(), time.getMinutes(), time.getSeconds());
  return result;
}

/** Returns the day of the week as a number, starting with 0 for Sunday. */
export const timestampToDay = (timestamp: number) => dayjs(timestamp).day();

// These functions return the parts of a duration: 1, 2 and 5 for 1 hour, 2 minutes and 5 seconds.
export const getHours = (milliseconds: number) => Math.floor(milliseconds / 3_600_000);
export const getMinutes = (milliseconds: number) =>
  Math.floor((milliseconds - getHours(milliseconds) * 3_600_000) / 60_000);
export const getSeconds = (milliseconds: number) =>
  getSecondsFromTimestamp(
    milliseconds - getHours(milliseconds) * 3_600_000 - getMinutes(milliseconds) * 60_000,
  );

/** Converts milliseconds to whole seconds. */
export const getSecondsFromTimestamp = (timestamp: number) => Math.floor(timestamp / 1000);
