import * as dates from "./dateUtils";
import { i18n } from "./i18nSetup";

/** Returns the timestamp of a time in the device's time zone. */
const timestampOf = (text: string) => new Date(text).getTime();
const timestampOrNull = (text: string | null) => (text === null ? null : timestampOf(text));

beforeEach(() => void jest.useFakeTimers({ now: timestampOf("2024-03-05T12:00") }));

test.each([
  ["2024-03-05T00:01", "Today, March 5th"],
  ["2024-03-04T23:59", "Yesterday, March 4th"],
  ["2024-03-03T23:59", "Sunday, March 3rd"],
  ["2024-03-06T00:00", "Wednesday, March 6th"],
  ["2023-12-29T12:00", "Friday, December 29th 2023"],
])("the date line above a chat message from %s is %j", (time, line) => {
  expect(dates.getFormattedDateForDateLine(timestampOf(time))).toBe(line);
});

test("month and weekday names are in Polish if the language is Polish, and otherwise in English", () => {
  const march = timestampOf("2024-03-05T15:07");
  expect(dates.timestampToDateFormat(march)).toBe("05 Mar");
  expect(dates.convertTimestampToDashboardDateAndTime(march)).toBe("05 Mar, 03:07PM");
  const language = jest.replaceProperty(i18n, "language", "pl");
  expect(dates.format(march, "dddd, D MMMM")).toBe("wtorek, 5 marca");
  language.replaceValue("hu");
  expect(dates.format(march, "dddd, D MMMM")).toBe("Tuesday, 5 March");
  language.restore();
});

test.each([
  ["2024-03-05T00:00", "Today"],
  ["2024-03-04T23:59", "1 day ago"],
  ["2024-02-20T12:00", "2 weeks ago"],
  ["2024-02-05T12:00", "1 month ago"],
  ["2021-03-05T23:00", "3 years ago"],
  ["2024-03-06T00:00", null],
])("describes the time of an update at %s as %j", (time, message) => {
  expect(dates.lastUpdateToHumanMessage(timestampOf(time))).toBe(message);
});

test("throws an error when a timestamp is not a number", () => {
  const text = "1709593200000" as never;
  expect(() => dates.timestampToDate(text)).toThrow("Invalid epoch type: string");
  expect(() => dates.lastUpdateToHumanMessage(text)).toThrow("Invalid epoch type: string");
});

test.each([
  ["2024-03-01T00:00", "2024-03-31T23:59", "March"],
  ["2023-03-01T00:00", "2023-03-31T23:59", "March 2023"],
  ["2024-03-01T00:00", "2024-04-30T23:59", "March - April"],
  ["2023-03-01T00:00", "2023-04-30T23:59", "March - April 2023"],
  ["2024-03-05T00:00", "2024-04-20T00:00", "5 Mar - 20 Apr"],
  ["2023-03-05T00:00", "2023-04-20T00:00", "5 Mar - 20 Apr 2023"],
  ["2024-03-05T00:00", "2024-03-20T00:00", "05 - 20 March"],
  ["2023-03-05T00:00", "2023-03-20T00:00", "05 - 20 Mar 2023"],
  ["2023-12-01T00:00", "2024-01-31T00:00", "Dec 2023 - Jan 2024"],
  ["2023-12-05T00:00", "2024-01-31T00:00", "05 Dec 2023 - 31 Jan 2024"],
  ["2024-03-05T00:00", "2024-03-05T00:00", "05 March"],
  ["2023-03-05T00:00", "2023-03-05T00:00", "05 March 2023"],
  ["2024-03-05T00:00", null, "05 March 2024"],
  [null, "2024-03-05T00:00", "05 March 2024"],
  [null, null, null],
])("formats the range from %s to %s as %j", (start, end, text) => {
  expect(dates.convertTimestampsToDateRange(timestampOrNull(start), timestampOrNull(end))).toBe(
    text,
  );
});

test.each([
  ["2024-03-04T00:00", "2024-03-04T23:59:59.999", "Yesterday"],
  ["2024-03-05T00:00", "2024-03-05T23:59:59.999", "Today"],
  ["2024-03-06T00:00", "2024-03-06T23:59:59.999", "Tomorrow"],
  ["2024-03-05T00:00", "2024-03-06T23:59:59.999", "05 - 06 March"],
])("formats the days from %s to %s as %j", (start, end, name) => {
  expect(dates.convertTimestampsToDateRange(timestampOf(start), timestampOf(end))).toBe(name);
  expect(dates.convertTimestampsToDateRange(timestampOf(start), timestampOf(end), false)).toMatch(
    /^0\d - 0\d March$/,
  );
});

test("counts calendar days correctly when the clocks change", () => {
  const starts = ["2024-03-30T00:00", "2024-03-31T00:00", "2024-04-01T00:00"].map(timestampOf);
  // When the clocks change, a day has 23 hours in spring, and 25 hours in autumn.
  expect(
    dates.datesBetween(timestampOf("2024-03-30T18:00"), timestampOf("2024-04-01T00:00")),
  ).toEqual(starts);
  expect(
    dates.datesBetween(timestampOf("2024-10-26T18:00"), timestampOf("2024-10-28T00:00")),
  ).toHaveLength(3);
  expect(
    dates.datesBetween(timestampOf("2024-04-01T00:00"), timestampOf("2024-03-30T00:00")),
  ).toEqual([starts[2]]);

  jest.setSystemTime(timestampOf("2024-04-01T00:30"));
  expect(dates.isYesterday(timestampOf("2024-03-31T00:00"))).toBe(true);
  expect(dates.lastUpdateToHumanMessage(timestampOf("2024-03-31T00:00"))).toBe("1 day ago");
});
