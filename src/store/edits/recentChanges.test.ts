import { isActionOf } from "@/store/actions";
import { editsActions } from "./actions";
import {
  clearRecentChanges,
  rememberSentEdit,
  getChangesToReapply as getAllChangesToReapply,
  markEditAsNewest,
  rememberBufferedChange,
  rememberChange,
} from "./recentChanges";

/** Returns the changes to reapply, without the `onSend` actions for edits. */
const getChangesToReapply = (requestTime: number) =>
  getAllChangesToReapply(requestTime).filter((change) => !isActionOf(editsActions.onSend, change));

const [edit, later] = [{ type: "edit" }, { type: "a colleague's later change" }];

test("reapplies an edit if a response is older than the edit", () => {
  jest.useFakeTimers();
  const acceptEdit = rememberSentEdit("edit", edit);
  jest.advanceTimersByTime(100);
  rememberChange(later);
  jest.advanceTimersByTime(100);
  const requestTime = performance.now();
  expect(getChangesToReapply(requestTime)).toEqual([]);
  acceptEdit();
  expect(getChangesToReapply(requestTime)).toEqual([edit, later]);

  // The second edit is sent after the first response, so it is newer than the change in between.
  const [first, second] = [{ type: "first" }, { type: "second" }];
  const acceptFirst = rememberSentEdit("first", first);
  const acceptSecond = rememberSentEdit("second", second);
  rememberChange(later);
  markEditAsNewest("second");
  acceptFirst();
  jest.advanceTimersByTime(100);
  const nextRequestTime = performance.now();
  acceptSecond();
  expect(getChangesToReapply(nextRequestTime)).toEqual([second]);

  const acceptTooLate = rememberSentEdit("edit", edit);
  clearRecentChanges();
  acceptTooLate();
  expect(getChangesToReapply(0)).toEqual([]);
});

test("does not reapply a feed message that has not reached the store yet", () => {
  clearRecentChanges();
  const markStored = rememberBufferedChange(later);
  expect(getChangesToReapply(0)).toEqual([]);
  markStored();
  expect(getChangesToReapply(0)).toEqual([later]);
});

test("reapplies only changes that are newer than the request when the clock is set back", () => {
  jest.useFakeTimers();
  clearRecentChanges();
  rememberChange(edit);
  jest.advanceTimersByTime(100);
  jest.setSystemTime(Date.now() - 3_600_000);
  const requestTime = performance.now();
  expect(getChangesToReapply(requestTime)).toEqual([]);
  rememberChange(later);
  expect(getChangesToReapply(requestTime)).toEqual([later]);
});
