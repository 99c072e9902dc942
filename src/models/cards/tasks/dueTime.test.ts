import { findDueTime } from "./dueTime";

const day = new Date(2027, 6, 28, 23, 30);

test("a picked day is the same day elsewhere", () => {
  const dueDate = new Date(findDueTime(day, null));
  for (const timeZone of ["Pacific/Honolulu", "Europe/London", "Asia/Tokyo", "Pacific/Auckland"]) {
    expect(dueDate.toLocaleDateString("en-CA", { timeZone })).toBe("2027-07-28");
  }
});

test.each([
  ["earlier that day", new Date(2027, 6, 28, 8), false],
  ["later that day", new Date(2027, 6, 28, 18), true],
  ["on another day", new Date(2027, 6, 29, 8), false],
])("a card that begins %s", (_, start, isDueAtStart) => {
  const startDate = start.getTime();
  expect(findDueTime(day, startDate) === startDate).toBe(isDueAtStart);
});
