import {
  forgetChanges,
  rememberSentEdit,
  getChangesSince,
  rememberBufferedChange,
  rememberChange,
} from "./recentChanges";

const [edit, later] = [{ type: "edit" }, { type: "a colleague's later change" }];

test("reapplies an edit after a response if its request was sent before the edit was accepted", () => {
  jest.useFakeTimers();
  const acceptEdit = rememberSentEdit(edit);
  jest.advanceTimersByTime(100);
  rememberChange(later);
  jest.advanceTimersByTime(100);
  const requestTime = performance.now();
  expect(getChangesSince(requestTime)).toEqual([]);
  acceptEdit();
  expect(getChangesSince(requestTime)).toEqual([edit, later]);

  // The second edit is sent after the first response, so it is newer than the change in between.
  const [first, second] = [{ type: "first" }, { type: "second" }];
  const acceptFirst = rememberSentEdit(first);
  const acceptSecond = rememberSentEdit(second);
  rememberChange(later);
  acceptFirst();
  jest.advanceTimersByTime(100);
  const nextRequestTime = performance.now();
  acceptSecond();
  expect(getChangesSince(nextRequestTime)).toEqual([second]);

  const acceptTooLate = rememberSentEdit(edit);
  forgetChanges();
  acceptTooLate();
  expect(getChangesSince(0)).toEqual([]);
});

test("reapplies a buffered feed message only after it has reached the store", () => {
  forgetChanges();
  const markStored = rememberBufferedChange(later);
  expect(getChangesSince(0)).toEqual([]);
  markStored();
  expect(getChangesSince(0)).toEqual([later]);
});

test("reapplies only changes that are newer than the request when the clock is set back", () => {
  jest.useFakeTimers();
  forgetChanges();
  rememberChange(edit);
  jest.advanceTimersByTime(100);
  jest.setSystemTime(Date.now() - 3_600_000);
  const requestTime = performance.now();
  expect(getChangesSince(requestTime)).toEqual([]);
  rememberChange(later);
  expect(getChangesSince(requestTime)).toEqual([later]);
});
