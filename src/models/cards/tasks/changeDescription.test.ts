import { joinTexts } from "./changeDescription";

test.each([
  ["nobody else has written", "Old", "Mine", ["Old"], "Mine"],
  ["somebody has taken the text away", "", "Mine", ["Old"], "Mine"],
  ["somebody has written another text", "Theirs", "Mine", ["Old"], "Theirs\n\nMine"],
  ["an earlier own text waited, too", "Mine", "Mine!", ["Old", "Mine"], "Mine!"],
  ["that one stands below another", "Theirs\n\nMine", "Mine!", ["Old", "Mine"], "Theirs\n\nMine!"],
  ["only the answer to it was lost", "Mine, theirs", "Mine", ["Old", "Mine"], "Mine, theirs"],
  ["the own one is taken away", "Theirs", "", ["Old"], "Theirs"],
])("a description goes out after %s", (_case, stored, own, known, expected) => {
  expect(joinTexts(stored, own, known)).toBe(expected);
});
