// Placeholders in date patterns: YYYY is the year, MM the month, MMM and MMMM its short and full
// name, D and DD the day, Do the day as in "1st", dddd the weekday, HH the hour, h and hh the hour
// in 12-hour format with A for AM or PM, mm the minute.

/** Date formats that a user can choose. */
export const DateFormat = {
  DayMonthYear: "DD.MM.YYYY",
  MonthDayYear: "MM.DD.YYYY",
  YearMonthDay: "YYYY-MM-DD",
} as const;
export type DateFormat = (typeof DateFormat)[keyof typeof DateFormat];

export const TimeFormat = { HoursMinutes: "HH:mm" } as const;
export type TimeFormat = (typeof TimeFormat)[keyof typeof TimeFormat];

export const dateFormatOptions = {
  DayMonthYear: { label: "Day-Month-Year", value: DateFormat.DayMonthYear },
  MonthDayYear: { label: "Month-Day-Year", value: DateFormat.MonthDayYear },
  YearMonthDay: { label: "Year-Month-Day", value: DateFormat.YearMonthDay },
} as const;
