import { computeDueTime } from "./dueTime";

const pickedDay = new Date(2027, 6, 28, 23, 30);

test("a picked due date is the same day in other time zones", () => {
  const dueDate = new Date(computeDueTime(pickedDay, null));
  for (const timeZone of ["Pacific/Honolulu", "Europe/London", "Asia/Tokyo", "Pacific/Auckland"]) {
    expect(dueDate.toLocaleDateString("en-CA", { timeZone })).toBe("2027-07-28");
  }
});

test.each([
  ["starts early that day", new Date(2027, 6, 28, 8), false],
  ["starts late that day", new Date(2027, 6, 28, 18), true],
  ["starts on another day", new Date(2027, 6, 29, 8), false],
])("a card is due at its start if it starts late on its due date: %s", (_, start, isDueAtStart) => {
  const startDate = start.getTime();
  expect(computeDueTime(pickedDay, startDate) === startDate).toBe(isDueAtStart);
});
