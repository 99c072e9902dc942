import { forgetNews, keepPlaceInNews, newsSince, queueNews, rememberNews } from "./news";

const [edit, later] = [{ type: "edit" }, { type: "a colleague's later change" }];

test("an edit whose answer is late undoes nothing newer, nor comes into another workspace", () => {
  jest.useFakeTimers();
  const tellAccepted = keepPlaceInNews(edit);
  jest.advanceTimersByTime(100);
  rememberNews(later);
  jest.advanceTimersByTime(100);
  const question = Date.now();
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
  const nextQuestion = Date.now();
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
