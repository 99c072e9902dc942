import { ellipsizeInTheEnd, fuzzyMatches } from "./texts";

test.each([
  ["ano", "anna nowak", true],
  ["anna", "anna nowak", true],
  ["", "anna", true],
  ["nna ann", "anna", false],
  ["aan", "anna", false],
])("fuzzy search for %j in %j returns %j", (phrase, text, matches) => {
  expect(fuzzyMatches(phrase, text)).toBe(matches);
});

test.each([
  ["12.5", "1..."],
  ["12", "12"],
  ["👍👍", "👍👍"],
  ["👍👍👍", "👍..."],
])("shows %j with a limit of two characters as %j", (text, shown) => {
  expect(ellipsizeInTheEnd(text, 2)).toBe(shown);
});
