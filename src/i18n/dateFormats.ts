// Patterns of dates: YYYY year, MM month, MMM short and MMMM full month name, D and DD day, Do day as
// in "1st", dddd weekday, HH hour, h and hh hour of twelve with A for AM or PM, mm minute.

/** How a person may have dates written. */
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
