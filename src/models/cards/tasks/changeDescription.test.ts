import { mergeDescriptions } from "./changeDescription";

test.each([
  ["no other user has changed it", "Old", "Mine", ["Old"], "Mine"],
  ["another user has deleted the text", "", "Mine", ["Old"], "Mine"],
  ["another user has replaced the text", "Theirs", "Mine", ["Old"], "Theirs\n\nMine"],
  ["the stored text is an earlier one by this user", "Mine", "Mine!", ["Old", "Mine"], "Mine!"],
  [
    "an earlier text by this user is below that of another user",
    "Theirs\n\nMine",
    "Mine!",
    ["Old", "Mine"],
    "Theirs\n\nMine!",
  ],
  [
    "it was already saved and another user has added to it",
    "Mine, theirs",
    "Mine",
    ["Old", "Mine"],
    "Mine, theirs",
  ],
  [
    "this user has deleted the text but another user has replaced it",
    "Theirs",
    "",
    ["Old"],
    "Theirs",
  ],
])("merges a new description with the stored one if %s", (_case, stored, own, known, expected) => {
  expect(mergeDescriptions(stored, own, known)).toBe(expected);
});
