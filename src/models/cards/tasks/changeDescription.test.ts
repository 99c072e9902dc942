import { mergeDescriptions } from "./changeDescription";

test.each([
  ["replaces the stored text if no other user has changed it", "Old", "Mine", ["Old"], "Mine"],
  ["saves the new text if another user has deleted the stored one", "", "Mine", ["Old"], "Mine"],
  ["adds the new text below a text by another user", "Theirs", "Mine", ["Old"], "Theirs\n\nMine"],
  ["replaces an earlier text by this user", "Mine", "Mine!", ["Old", "Mine"], "Mine!"],
  [
    "replaces only this user's earlier text below a text by another user",
    "Theirs\n\nMine",
    "Mine!",
    ["Old", "Mine"],
    "Theirs\n\nMine!",
  ],
  [
    "keeps what another user has added to the already saved text",
    "Mine, theirs",
    "Mine",
    ["Old", "Mine"],
    "Mine, theirs",
  ],
  [
    "keeps another user's text if this user has deleted the description",
    "Theirs",
    "",
    ["Old"],
    "Theirs",
  ],
])("saving a description keeps other users' changes: %s", (_case, stored, own, known, expected) => {
  expect(mergeDescriptions(stored, own, known)).toBe(expected);
});
