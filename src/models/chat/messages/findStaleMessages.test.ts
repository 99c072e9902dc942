import { findStaleMessages } from "./findStaleMessages";

/**
 * Creates one message per letter, from oldest to newest. Capital letters are messages that were
 * sent from this device.
 */
const messages = (letters: string) =>
  Array.from(letters, (letter) => {
    const id = letter.toLowerCase();
    return { id, timestamp: id.charCodeAt(0), isSentHere: letter !== id };
  });

test.each([
  ["what was deleted, as far as the page reaches", "abcdef", "cef", {}, "d"],
  ["all older ones if others may lie between", "abcf", "def", {}, "abc"],
  ["all before an own one that was sent in a silence", "abE", "efg", {}, "ab"],
  ["nothing before one that was not", "abEf", "efg", {}, ""],
  ["nothing beyond an older page", "abcdef", "bd", { isNewest: false }, "c"],
  ["all before the first page", "abcd", "cd", { hasOlder: false }, "ab"],
  ["everything in an empty chat", "ab", "", { hasOlder: false }, "ab"],
  ["nothing if there is nothing older", "ab", "", { isNewest: false, hasOlder: false }, ""],
])("a page shows to be gone: %s", (_name, known, page, place, gone) => {
  const stale = findStaleMessages(messages(known), {
    messages: messages(page),
    isNewest: true,
    hasOlder: true,
    ...place,
  });
  expect(stale.join("")).toBe(gone);
});
