import { ignoreSecondPress, isSecondPress } from "./secondPress";

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

test.each([
  ["the first tap opens a screen", 100, 200, true],
  ["the Return key closes the screen", 2000, 200, false],
  ["the screen opened half a second ago", 100, 500, false],
])(
  "ignores a second tap only if the first tap has just changed the screen (%s)",
  (_what, untilChange, untilTap, isSecond) => {
    jest.advanceTimersByTime(10_000);
    expect(isSecondPress(50, 800)).toBe(false);
    jest.advanceTimersByTime(untilChange);
    ignoreSecondPress();
    jest.advanceTimersByTime(untilTap);
    expect(isSecondPress(55, 800)).toBe(isSecond);
  },
);
