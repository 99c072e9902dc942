import { forgetNews, keepPlaceInNews, newsSince, queueNews, rememberNews } from "./news";

const [edit, later] = [{ type: "edit" }, { type: "a colleague's later change" }];

test("an edit whose answer is late undoes nothing newer, nor comes into another workspace", () => {
  jest.useFakeTimers();
  const tellAccepted = keepPlaceInNews(edit);
  jest.advanceTimersByTime(100);
  rememberNews(later);
  jest.advanceTimersByTime(100);
  const question = performance.now();
  expect(newsSince(question)).toEqual([]);
  tellAccepted();
  expect(newsSince(question)).toEqual([edit, later]);

  // A second edit waits for the first, and is newer than what the feed tells of that.
  const [first, second] = [{ type: "first" }, { type: "second" }];
  const tellFirst = keepPlaceInNews(first);
  const tellSecond = keepPlaceInNews(second);
  rememberNews(later);
  tellFirst();
  jest.advanceTimersByTime(100);
  const nextQuestion = performance.now();
  tellSecond();
  expect(newsSince(nextQuestion)).toEqual([second]);

  const tellTooLate = keepPlaceInNews(edit);
  forgetNews();
  tellTooLate();
  expect(newsSince(0)).toEqual([]);
});

test("what still waits to reach the store is repeated only after that", () => {
  forgetNews();
  const tellStored = queueNews(later);
  expect(newsSince(0)).toEqual([]);
  tellStored();
  expect(newsSince(0)).toEqual([later]);
});

test("a clock that is set back brings no old news again, and hides no new ones", () => {
  jest.useFakeTimers();
  forgetNews();
  rememberNews(edit);
  jest.advanceTimersByTime(100);
  jest.setSystemTime(Date.now() - 3_600_000);
  const question = performance.now();
  expect(newsSince(question)).toEqual([]);
  rememberNews(later);
  expect(newsSince(question)).toEqual([later]);
});
