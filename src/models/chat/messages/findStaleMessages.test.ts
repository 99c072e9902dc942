import { findStaleMessages } from "./findStaleMessages";

/** Creates a message per letter, oldest first. Capital letters mean "sent from this device". */
const messages = (letters: string) =>
  Array.from(letters, (letter) => {
    const id = letter.toLowerCase();
    return { id, timestamp: id.charCodeAt(0), isSentHere: letter !== id };
  });

test.each([
  ["deleted messages that the page should contain", "abcdef", "cef", {}, "d"],
  ["all older messages if there may be a gap before the page", "abcf", "def", {}, "abc"],
  [
    "all older messages if the only stored message on the page was sent from this device",
    "abE",
    "efg",
    {},
    "ab",
  ],
  ["no older messages if a stored message on the page was received", "abEf", "efg", {}, ""],
  ["no messages that are newer than an older page", "abcdef", "bd", { isNewest: false }, "c"],
  ["all messages before the first page of the chat", "abcd", "cd", { hasOlder: false }, "ab"],
  ["all messages if the chat is now empty", "ab", "", { hasOlder: false }, "ab"],
  [
    "nothing if the page of older messages is empty",
    "ab",
    "",
    { isNewest: false, hasOlder: false },
    "",
  ],
])("after a page of a chat is fetched, removes %s", (_name, known, page, place, gone) => {
  const stale = findStaleMessages(messages(known), {
    messages: messages(page),
    isNewest: true,
    hasOlder: true,
    ...place,
  });
  expect(stale.join("")).toBe(gone);
});
