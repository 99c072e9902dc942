import { ignoreSecondPress, isSecondPress } from "./secondPress";

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test.each([
  ["a double tap on what opens something", 100, 200, true],
  ["a tap on the same button once what it opened is closed by the Return key", 2000, 200, false],
  ["a tap on what has been there for a while", 100, 500, false],
])("%s", (_what, untilChange, untilTap, isSecond) => {
  jest.advanceTimersByTime(10_000);
  expect(isSecondPress(50, 800)).toBe(false);
  jest.advanceTimersByTime(untilChange);
  ignoreSecondPress();
  jest.advanceTimersByTime(untilTap);
  expect(isSecondPress(55, 800)).toBe(isSecond);
});
