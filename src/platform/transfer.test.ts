import { simulateAppState } from "../../test/platform/appState";
import { waitForTransfer } from "./transfer";

jest.mock("./appState", () => jest.requireActual<object>("../../test/platform/appState"));

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

/** Starts a transfer that never ends, not even after it is aborted. */
function start() {
  const failure = jest.fn();
  let move = () => {};
  waitForTransfer(({ signal, onActivity }) => {
    move = onActivity;
    signal.addEventListener("abort", () => failure("ended"));
    return new Promise(() => {});
  }, 30_000).catch(() => failure("failed"));
  return { move: () => move(), failure };
}

test.each([
  ["a part of the file was sent", ({ move }: ReturnType<typeof start>) => move()],
  ["the app returned to the foreground", () => simulateAppState("active")],
])("aborts a stalled file transfer 30 seconds after %s", async (_what, happen) => {
  const transfer = start();
  await jest.advanceTimersByTimeAsync(29_000);
  happen(transfer);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(transfer.failure).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(transfer.failure.mock.calls).toEqual([["ended"], ["failed"]]);
  expect(jest.getTimerCount()).toBe(0);
});
