import { computeDueTime } from "./dueTime";

const day = new Date(2027, 6, 28, 23, 30);

test("a picked due date is the same day in other time zones", () => {
  const dueDate = new Date(computeDueTime(day, null));
  for (const timeZone of ["Pacific/Honolulu", "Europe/London", "Asia/Tokyo", "Pacific/Auckland"]) {
    expect(dueDate.toLocaleDateString("en-CA", { timeZone })).toBe("2027-07-28");
  }
});

test.each([
  ["earlier on its due date", new Date(2027, 6, 28, 8), false],
  ["later on its due date", new Date(2027, 6, 28, 18), true],
  ["on another day", new Date(2027, 6, 29, 8), false],
])("finds the due time of a card that starts %s", (_, start, isDueAtStart) => {
  const startDate = start.getTime();
  expect(computeDueTime(day, startDate) === startDate).toBe(isDueAtStart);
});
