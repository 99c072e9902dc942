import { dateAsEpoch } from "./time";

test("returns the current time for a missing date and for 0", () => {
  jest.useFakeTimers({ now: 5000 });
  expect([null, 0, ""].map((date) => dateAsEpoch(date))).toEqual([5000, 5000, 5000]);
  expect(dateAsEpoch("1970-01-01T00:00:01Z")).toBe(1000);
});
